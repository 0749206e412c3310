/*
 * Builds the state of one list: the content type decides the source, the limit and the row filter,
 * a paged list holds the rows, and this layer adds the time of loading. A view calls start, which
 * answers at once while the rows are fresh and otherwise loads them; overlapping starts share one
 * request. The first page also sets off requests for extra data, which the rows don't wait for.
 * The time and the running request belong to one list, and clear resets them together with the
 * rows.
 */
import { createPagedList } from '@/core/createPagedList';
import type { PageAnswer, PageRequest } from '@/core/paging';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { ageOf, type Moment, thisMoment } from '@/core/time/age';
import { MINUTE } from '@/core/time/units';
import { addTopics, renewHosts } from '@/live/rooms';
import type { User } from '@/models/User';
import { addPlayers, addRanks } from './complete';
import { type ContentType, kindOf, type ListKind, mainLiveList, serverTabOf } from './contentTypes';
import { loadLiveCompanions } from './liveCompanions';
import { maskOf } from './masks';
import { fetchHosts } from './sources/hosts';
import { fetchMembers } from './sources/members';
import { fetchRooms, POPULAR } from './sources/rooms';

const FRESH_MS = 10 * MINUTE;
const limits: Record<ListKind, number> = { members: 36, hosts: 50, rooms: 100 };

const sources: Record<
  ListKind,
  (contentType: ContentType, page: PageRequest) => Promise<PageAnswer<User>>
> = {
  members: fetchMembers,
  hosts: fetchHosts,
  // The room source takes no page request, so its bare rows are wrapped into a paged answer
  // without a cursor.
  rooms: async (contentType) => ({ rows: await fetchRooms(contentType), cursor: null }),
};

/** Whether members without a picture are left out. */
function isForFaces(contentType: ContentType): boolean {
  // Without a user both are undefined, so starNearby then asks for pictures, as it does for a
  // member without is_star_premium.
  const { enableStarGrid, membership } = session.user ?? {};
  if (kindOf(contentType) !== 'members') return false;
  return Boolean(enableStarGrid || (contentType === 'starNearby' && !membership?.is_star_premium));
}

/**
 * Hosts are judged by price alone: a missing price or 0 hides the row, even if it has a picture.
 */
function shows(contentType: ContentType, { profilePicture, ...row }: User): boolean {
  if (kindOf(contentType) === 'hosts') return Boolean(row.angelPricePerMin);
  return Boolean(profilePicture) || !isForFaces(contentType);
}

/**
 * A list of members, hosts or live rooms, for `ui/PagedListView`. It outlives its screen: it shows its old rows at
 * once, and reloads them if they are outdated.
 */
export function createStarList(contentType: ContentType) {
  const kind = kindOf(contentType);
  const pages = createPagedList<User>({
    async fetch(page) {
      const answer = await sources[kind](contentType, page);
      // Sources answer with bare rows or with an object around them. The rows are passed on
      // directly because the paged list has not received this answer yet.
      if (page.offset === 0) complete('rows' in answer ? answer.rows : answer);
      return answer;
    },
    keyOf: ({ id }) => id ?? 'game',
    limit: limits[kind],
    shows: (row) => shows(contentType, row),
    isAdded: ({ isPromoted, gameConfig }) => Boolean(isPromoted || gameConfig),
  });
  /** Loads additional data, for which the rows don't wait. */
  function complete(rows: readonly User[]): void {
    if (contentType === 'starAll') quietly(() => addPlayers(pages));
    if (kind === 'rooms') quietly(() => addTopics(pages, rows));
    if (kind === 'rooms') quietly(() => renewHosts(pages, rows));
    if (serverTabOf(contentType)?.api === POPULAR) quietly(() => addRanks(pages));
    if (contentType === mainLiveList()) loadLiveCompanions();
  }

  /** Masked lists have only their first page. */
  const endsHere = () => maskOf(contentType) === 'rows';

  let loadedAt: Moment | undefined;
  let opening: Promise<boolean> | undefined;

  /** Pulling the list down keeps its first time. */
  async function noting(request: Promise<boolean>): Promise<boolean> {
    const hasCome = await request;
    // A time that is already set stays: loaded at 12:00 and pulled down at 12:08, the list is
    // still outdated at 12:10.
    if (hasCome) loadedAt ??= thisMoment();
    return hasCome;
  }

  /** The members for a host change all the time. */
  const isFresh = (): boolean =>
    ageOf(loadedAt) < FRESH_MS && (kind === 'rooms' || !session.user?.isAngel);

  // The spread comes first, so that the methods below replace those of the paged list.
  return {
    ...pages,
    contentType,
    kind,

    use() {
      const state = pages.use();
      return endsHere() ? { ...state, isAtEnd: true } : state;
    },

    more: () => (endsHere() ? Promise.resolve(false) : pages.more()),

    load: () => noting(pages.load()),

    /** Call it to show the list. */
    start(): Promise<boolean> {
      // For a host only rooms can be fresh; other lists reload on every start that finds no
      // request running.
      if (isFresh()) return Promise.resolve(true);
      if (opening) return opening;
      // Must happen before noting, which would otherwise keep the outdated time. After a failure
      // it stays undefined.
      loadedAt = undefined;
      const request = noting(pages.get().status === 'ready' ? pages.refetch() : pages.load());
      opening = request;
      void request.then(() => {
        // After a clear, a newer start may have put its own request here, which this older one
        // must not erase.
        if (opening === request) opening = undefined;
      });
      return request;
    },

    clear() {
      loadedAt = undefined;
      // Otherwise the next start would get the old promise instead of loading.
      opening = undefined;
      pages.clear();
    },
  };
}

export type StarList = ReturnType<typeof createStarList>;
