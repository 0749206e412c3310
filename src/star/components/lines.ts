import { getBannersAt } from '@/core/config/banners';
import { regrouped, type ShownList } from '@/core/regrouped';
import type { User } from '@/models/User';
import { mainLiveList } from '../state/contentTypes';
import type { StarList } from '../state/createStarList';
import { layOutRooms } from '../state/roomLayout';

/** A row of a grid. */
export interface Line {
  key: string;
  members: readonly User[];
  /** A single card in the full width. */
  isWide?: boolean;
  /** Contains the banners below the belt, and no members. */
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

/** The key of a row is its place: when a member goes, the others move up smoothly. */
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

/** The list in rows of two, for a grid. */
export function gridOf(list: StarList): ShownList<Line> {
  const grid = grids.get(list) ?? createGrid(list);
  grids.set(list, grid);
  return grid;
}
