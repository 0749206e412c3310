import { getBannersAt } from '@/core/config/banners';
import { regrouped, type ShownList } from '@/core/regrouped';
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

const grids = new WeakMap<StarList, ShownList<Line>>();

const createGrid = (list: StarList) =>
  regrouped(
    list,
    (rows) =>
      linesOf(rows, {
        isRooms: list.kind === 'rooms',
        hasBelt: list.contentType === mainLiveList() && getBeltBanners().length > 0,
      }),
    ({ key }) => key,
  );

/** The same list in lines of two, for a view that shows it as a grid. */
export function gridOf(list: StarList): ShownList<Line> {
  const grid = grids.get(list) ?? createGrid(list);
  grids.set(list, grid);
  return grid;
}
