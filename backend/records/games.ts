import type { Game } from '../world/Games';
import type { Member } from '../world/Member';
import type { World } from '../world/World';
import { wordsFor } from '../world/words';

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

/** Today's best player of a game, and how far the member has come. */
export function dayRecord({ games }: World, me: Member, game: Game) {
  const best = games.best(game);
  return {
    first_place: best
      ? {
          user_id: best.member.id,
          name: best.member.name,
          gender: best.member.gender,
          score: best.score,
          clear_picture: best.member.picture,
        }
      : // biome-ignore lint/plugin: the app knows by it that there is nobody
        { user_id: 'None' },
    current_user: { score: games.best(game, me)?.score ?? 0 },
  };
}
