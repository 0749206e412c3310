import type { OpenRoom } from './OpenRoom';
import type { ReadChild, RoomNode } from './RoomNode';

/** Whether a value should be reported, compared with the last reported one. */
type IsNews<T> = (value: T | undefined, last?: { value: T | undefined }) => boolean;

const differ = (a: unknown, b: unknown) => JSON.stringify(a) !== JSON.stringify(b);

export const first: IsNews<unknown> = (_, last) => !last;
export const every: IsNews<unknown> = () => true;
export const filled: IsNews<unknown> = (value) => Boolean(value);
/** The first value counts as a change, even if it is undefined. */
export const changed: IsNews<unknown> = (value, last) => !last || differ(value, last.value);
export const changedFrom =
  (start: unknown): IsNews<unknown> =>
  (value, last) =>
    differ(value, last ? last.value : start);
/** Reports only booleans; the initial value is false. */
export const flagChanged: IsNews<unknown> = (value, last) =>
  typeof value === 'boolean' && value !== (last?.value ?? false);
export const filledAnew: IsNews<unknown> = (value, last) =>
  Boolean(value) && differ(value, last?.value);

/** A value of a room: how to read it, when it is new, and how to report it. */
interface Row {
  read: (read: ReadChild) => unknown;
  isNews: IsNews<unknown>;
  tell: (value: unknown, room: OpenRoom) => void;
}

export type Seen = Map<Row, { value: unknown }>;

export function row<T>(
  read: (read: ReadChild) => T | undefined,
  isNews: IsNews<T>,
  tell: (value: T | undefined, room: OpenRoom) => void,
): Row;
export function row<K extends keyof RoomNode>(
  child: K,
  isNews: IsNews<NonNullable<RoomNode[K]>>,
  tell: (value: RoomNode[K], room: OpenRoom) => void,
): Row;
export function row(
  place: keyof RoomNode | Row['read'],
  isNews: Row['isNews'],
  tell: Row['tell'],
): Row {
  return { read: typeof place === 'string' ? (read) => read(place) : place, isNews, tell };
}

export function tellNews(rows: readonly Row[], seen: Seen, read: ReadChild, room: OpenRoom): void {
  for (const row of rows) {
    const value = row.read(read);
    if (row.isNews(value, seen.get(row))) tellRow(row, value, seen, room);
  }
}

/** Reports all values, even known ones, and what has been removed since. */
export function tellAgain(rows: readonly Row[], seen: Seen, read: ReadChild, room: OpenRoom): void {
  for (const row of rows) {
    const value = row.read(read);
    if (value !== undefined || row.isNews(value, seen.get(row))) tellRow(row, value, seen, room);
  }
}

function tellRow(row: Row, value: unknown, seen: Seen, room: OpenRoom) {
  seen.set(row, { value });
  row.tell(value, room);
}
