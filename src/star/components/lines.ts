import { getBannersAt } from '@/core/config/banners';
import type { PagedList } from '@/core/createPagedList';
import type { User } from '@/models/User';
import { mainLiveList } from '../state/contentTypes';
import type { StarList } from '../state/createStarList';
import { layOutRooms } from '../state/roomLayout';

/** What stands side by side in a grid. */
export interface Line {
  key: string;
  members: readonly User[];
  /** One card has the whole width. */
  isWide?: boolean;
  /** No members stand here, but the banners below the belt. */
  isBanners?: boolean;
}
type Unnamed = Omit<Line, 'key'>;

const inPairs = (members: readonly User[]): Unnamed[] =>
  members.flatMap((_, i) => (i % 2 === 0 ? { members: members.slice(i, i + 2) } : []));

function roomLines(rows: readonly User[], hasBelt: boolean): Unnamed[] {
  const { pinned, isWide, belt, rest } = layOutRooms(rows, hasBelt);
  return [
    ...(isWide ? [{ members: pinned, isWide }] : inPairs(pinned)),
    ...inPairs(belt),
    ...(belt.length > 0 ? [{ members: [], isBanners: true }] : []),
    ...inPairs(rest),
  ];
}

/** A line is its place: whoever leaves makes the others move up, and nothing jumps. */
export const linesOf = (
  rows: readonly User[],
  { isRooms = false, hasBelt = false } = {},
): readonly Line[] =>
  (isRooms ? roomLines(rows, hasBelt) : inPairs(rows)).map((line, place) => ({
    ...line,
    key: String(place),
  }));

export const getBeltBanners = () => getBannersAt('liveBelt');

/** As much of a list as a view needs. */
type Shown = Pick<PagedList<Line>, 'get' | 'use' | 'keyOf' | 'start' | 'load' | 'more'>;
const grids = new WeakMap<StarList, Shown>();

function createGrid({ contentType, kind, get, use, start, load, more }: StarList): Shown {
  const held = new WeakMap<readonly User[], readonly Line[]>();
  /** The same rows are always the same lines. */
  function draw(rows: readonly User[]): readonly Line[] {
    const hasBelt = contentType === mainLiveList() && getBeltBanners().length > 0;
    const lines = held.get(rows) ?? linesOf(rows, { isRooms: kind === 'rooms', hasBelt });
    held.set(rows, lines);
    return lines;
  }
  return {
    get: () => ({ ...get(), rows: draw(get().rows) }),
    use() {
      const state = use();
      return { ...state, rows: draw(state.rows) };
    },
    keyOf: ({ key }) => key,
    ...{ start, load, more },
  };
}

/** The same list in lines of two, for a view that shows it as a grid. */
export function gridOf(list: StarList): Shown {
  const grid = grids.get(list) ?? createGrid(list);
  grids.set(list, grid);
  return grid;
}
