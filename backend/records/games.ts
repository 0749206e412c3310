import type { Game } from '../world/Games';
import type { Member } from '../world/Member';
import { mayMeet } from '../world/meeting';
import type { World } from '../world/World';
import { say, wordsFor } from '../world/words';

const gameRecord = ({ files }: World, { id, name, emoji }: Game, member: Member) => ({
  game_id: id,
  name: wordsFor(member, name),
  icon: files.address(`/pictures/scene/${emoji}.webp`),
  source_id: 1,
});

/** Which games a member is offered, and where. */
export function gameSettings(world: World, member: Member) {
  const available_games = world.games.all.map((game) => gameRecord(world, game, member));
  const offer = { enabled: true, available_games };
  return {
    live_game_config: offer,
    game_tab_config: offer,
    game_bubble_config: available_games[0],
    insert_game_entry_config: { enabled: true, insert_position: ['live'] },
  };
}

const somebody = say('Somebody', '某位玩家', '다른 플레이어');

/** Today's best player of a game. Their name and face are for those who may meet them. */
export function championFor(world: World, viewer: Member, game: Game) {
  const best = world.games.best({ member: viewer, game });
  if (!best) return undefined;
  const { member, score } = best;
  if (!mayMeet(world, viewer, member))
    return { user_id: 0, name: wordsFor(viewer, somebody), score };
  const { id: user_id, name, gender, picture: clear_picture } = member;
  return { user_id, name, gender, score, clear_picture };
}

/** Today's best player of a game, and how far the member has come. */
export const dayRecord = (world: World, me: Member, game: Game) => ({
  // biome-ignore lint/plugin: the app knows by it that there is nobody
  first_place: championFor(world, me, game) ?? { user_id: 'None' },
  current_user: { score: world.games.best({ member: me, game }, true)?.score ?? 0 },
});
