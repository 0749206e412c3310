/*
 * Fetches the live rooms of a tab. `fetchRooms` finds the server's tab and takes a special loader
 * by its category, then by its api; without one it asks for everybody on air in that category. The
 * recommended lists start from members instead of rooms, so these are matched by id with who is on
 * air, and those without a room stay in the list. The popular and regional lists throw if no rooms
 * come back.
 */
import { ApiClient } from '@/api/ApiClient';
import { getLiveTab, type ServerTab } from '@/core/config/categories';
import { showGameEntry } from '@/core/config/games';
import { hasRoom } from '@/core/hasRoom';
import { session } from '@/core/session/state';
import type { MemberJson } from '@/models/MemberJson';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import { type ContentType, serverTabOf } from '../contentTypes';
import { genderFirst, loadRoomChoice } from '../roomChoice';
import { beside } from './beside';
import { demoMode } from './hosts';

const client = () => ApiClient.sharedInstance();
/**
 * Rooms on air are asked for once, without paging, so a list from `onAir` ends at 100.
 */
const ALL = { limit: 100, offset: 0 };

const onAir = async (category = '', byLanguage = true) =>
  (await client().fetchProfessionStreamers({
    ...ALL,
    category,
    ...(byLanguage && { use_favor_languages: true }),
    ...demoMode(),
  })) ?? [];

/** Replaces recommended members who are on air with their live rooms. */
async function inTheirRooms(members: User[], byLanguage: boolean): Promise<User[]> {
  if (members.length === 0) return [];
  // Matching by id sees only the rooms that `onAir` returned. A member whose room isn't among them
  // stays a plain member.
  const rooms = new Map((await onAir('', byLanguage)).map((room) => [room.id, room]));
  return members.map((member) => {
    const { profilePicture, recommendedBy, goProfile } = member;
    const room = rooms.get(member.id);
    // The room's own object goes into the list, with these three fields taken from the member,
    // even where they are undefined.
    return room ? Object.assign(room, { profilePicture, recommendedBy, goProfile }) : member;
  });
}

const withRooms = (hosts: User[]) => hosts.filter(hasRoom);

/** The card that opens the games. */
const gameEntry = () =>
  Object.assign(new User(), { gameConfig: session.user?.gameBubbleConfig ?? {} });

/**
 * If the mapper returns nothing, an empty user still carries the fields of `more`.
 */
const memberOf = (json: MemberJson, more: Partial<User>): User =>
  Object.assign(ModelMapper(json, User) ?? new User(), more);

async function recommendedWriters(): Promise<User[]> {
  const { users = [] } = await client().fetchRecommendedForummers();
  const writers = users.map((json) => memberOf(json, { goProfile: true }));
  // Writers are matched with rooms in any language, whereas the hosts below were asked for by
  // favourite languages.
  return inTheirRooms(writers, false);
}

/** Some tabs get a list of them, others a single one. */
async function recommendedHosts(): Promise<User[]> {
  const reply = await client().fetchRecommendedSreamers({ use_favor_languages: true });
  // Brings all replies into one shape: a single object becomes a list of one, a list stays as it
  // is, and nothing becomes an empty list.
  const hosts = [reply ?? []]
    .flat()
    .map(({ recommended_streamer, recommended_by }) =>
      memberOf(recommended_streamer, { recommendedBy: recommended_by }),
    );
  return inTheirRooms(hosts, true);
}

/** A failed request returns nothing, which must not look like an empty list. */
function known(rooms: User[] | undefined | null): User[] {
  if (!rooms) throw new Error();
  return rooms;
}

async function popular({ plan_id }: ServerTab): Promise<User[]> {
  const choice = await loadRoomChoice();
  // The ranking leaves out the pinned rooms because they have a request of their own. Without that
  // flag they could appear twice.
  const [rooms, pinned] = await Promise.all([
    client().fetchProfessionHotStreamers({
      use_favor_languages: true,
      plan_id,
      exclude_pin_streamers: true,
      ...genderFirst(choice),
    }),
    beside(client().fetchProfessionPinStreamers(), []),
  ]);
  const top = (pinned ?? []).map((room) => Object.assign(room, { isPinned: true }));
  return [...top, ...known(rooms).filter(hasRoom)];
}

async function ofRegion(): Promise<User[]> {
  const choice = await loadRoomChoice();
  const rooms = await client().fetchProfessionGlobalStreamers({
    region_id: choice.regionId,
    ...genderFirst(choice),
  });
  return known(rooms).filter(hasRoom);
}

/**
 * A category found here wins over the tab's api. These loaders bypass `withRooms`, which would
 * drop the recommended members who are not on air.
 */
const byCategory: Record<string, () => Promise<User[]>> = {
  forummer_support: recommendedWriters,
  user_support_v2: recommendedHosts,
  user_support: recommendedHosts,
};
/** The tab with the most popular rooms. */
export const POPULAR = 'hot_streamer_ranking';
const byApi: Record<string, (tab: ServerTab) => Promise<User[]>> = {
  [POPULAR]: popular,
  global_streamer_ranking: ofRegion,
};

/** All live rooms of a tab, the pinned ones first. */
export async function fetchRooms(contentType: ContentType): Promise<User[]> {
  const tab = serverTabOf(contentType);
  // Numbers beyond the tabs are empty. Without any tabs there is one list of all rooms.
  if (!tab && getLiveTab().length > 0) return [];
  const { category = '', api = '' } = tab ?? {};
  const special = byCategory[category] ?? byApi[api];
  // Without any tabs, category and api are both '', no special loader matches, and `onAir('')`
  // asks without a category.
  const rooms = await (special ? special(tab ?? {}) : onAir(category).then(withRooms));
  // The games card leads even when there are no rooms, but not for a number beyond the tabs, which
  // has returned above.
  return showGameEntry('live') ? [gameEntry(), ...rooms] : rooms;
}
