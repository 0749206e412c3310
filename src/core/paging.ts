/** `cursor` is what the reply before gave for this page, where the service has cursors and not offsets. */
export interface PageRequest {
  limit: number;
  offset: number;
  cursor?: string;
}

/** The rows; or the rows and the cursor of the next page, without which this page is the last one. */
export type PageAnswer<T> = readonly T[] | { rows: readonly T[]; cursor?: string | null };

export interface PagedRows<T> {
  readonly rows: readonly T[];
  /** `loading` and `failed` are about the first page only: a list that has loaded stays `ready`. */
  readonly status: 'loading' | 'ready' | 'failed';
  /** The list is complete: there is no further page. */
  readonly isAtEnd: boolean;
  /** Why the newest request has failed. `more` retries a `next` page. */
  readonly failure?: { readonly part: Part; readonly error: unknown };
}

type Part = 'all' | 'next';

export type Change<T> = (rows: readonly T[]) => readonly T[];

/** Where the next page begins, and the ids on the last one. */
interface Next {
  offset: number;
  cursor?: string;
  last: ReadonlySet<string>;
}

interface Running<T> extends PageRequest {
  readonly part: Part;
  /** The list when the request began, and the changes since then. */
  readonly before: Pick<Paging<T>, 'rows' | 'next' | 'isAtEnd'>;
  readonly changes: readonly Change<T>[];
}

/** The whole state of a list. */
export interface Paging<T> extends PagedRows<T> {
  /** Unknown until the first page has come. */
  readonly next?: Next;
  /** The newest request. The replies to older ones are ignored. */
  readonly running?: Running<T>;
  readonly number: number;
}

export interface PagingRules<T> {
  keyOf: (row: T) => unknown;
  /** A filter: rows for which it is false count for the offset, and are not shown. */
  shows?: (row: T) => boolean;
  /** Whether this row came otherwise than in a page, such as a sponsored one: it doesn't count for the offset. */
  isAdded?: (row: T) => boolean;
  /** Whether this row, which was added too, stands last until the page that holds it has come. */
  isEarly?: (row: T) => boolean;
}

/**
 * Whoever leaves a list makes the others move up, past the place where the next page would begin. So it begins with the
 * last rows that are here: this part of them.
 */
const OVERLAP = 0.1;

export const pageAfter = ({ offset, cursor }: Next, limit: number): PageRequest =>
  cursor
    ? { limit, offset, cursor }
    : { limit, offset: offset - Math.floor(Math.min(limit, offset) * OVERLAP) };

/**
 * The pure state machine of a paginated list. A reply holds the rows as they were when the request began, so whatever
 * has changed since is applied to it again.
 */
export function pagingBy<T>({
  keyOf,
  shows = () => true,
  isAdded = () => false,
  isEarly = () => false,
}: PagingRules<T>) {
  const key = (row: T) => String(keyOf(row));
  /** A row without an id is damaged: it counts for the offset, and is not shown. */
  const isWhole = (row: T) => row != null && keyOf(row) != null;
  const counted = (rows: readonly T[]) =>
    rows.filter((row) => row == null || !(isAdded(row) || isEarly(row))).length;

  /** Removes duplicates; the first one stays. */
  function join(...parts: (readonly T[])[]): readonly T[] {
    const rows = new Map<string, T>();
    for (const row of parts.flat()) if (!rows.has(key(row))) rows.set(key(row), row);
    return [...rows.values()];
  }

  function begin(state: Paging<T>, part: Part, page: PageRequest): Paging<T> {
    const { rows, next, isAtEnd } = state;
    return {
      ...state,
      failure: undefined,
      number: state.number + 1,
      running: { ...page, part, before: { rows, next, isAtEnd }, changes: [] },
    };
  }

  /** Whether this page is the last one: it is empty, or repeats the one before, as routes without paging do. */
  function isEnd({ part, limit, before }: Running<T>, page: readonly T[]): boolean {
    const count = counted(page);
    if (count === 0) return true;
    if (part === 'next')
      return page.every((row) => !isWhole(row) || before.next?.last.has(key(row)));
    // A reloaded list that was complete still is, unless it has more rows now, or fewer.
    return before.isAtEnd && count < limit && count >= (before.next?.offset ?? 0);
  }

  function change(state: Paging<T>, to: Change<T>): Paging<T> {
    const { next, running } = state;
    const rows = to(state.rows);
    const isSame =
      rows.length === state.rows.length && rows.every((row, i) => row === state.rows[i]);
    if (isSame && !running) return state;
    // The row has been added or removed at the service, too, which moves the offset of the next page.
    const moved = counted(rows) - counted(state.rows);
    const after = (one: Next | undefined) =>
      one && { ...one, offset: Math.max(0, one.offset + moved) };
    return {
      ...state,
      rows,
      next: after(next),
      running: running && {
        ...running,
        before: { ...running.before, next: after(running.before.next) },
        changes: [...running.changes, to],
      },
    };
  }

  function take(state: Paging<T>, number: number, answer: PageAnswer<T>): Paging<T> {
    const { running } = state;
    if (!running || state.number !== number) return state;
    const { rows: page, cursor } = 'rows' in answer ? answer : { rows: answer, cursor: null };
    const { part, offset, before } = running;
    const loaded = page.filter(isWhole);
    const [held, last] = part === 'next' ? [before.rows, before.next?.last] : [[]];
    const inPlace = held.filter((row) => !isEarly(row));
    // What was on the page before, and is here no more, has been removed.
    const added = loaded.filter((row) => shows(row) && !last?.has(key(row)));
    const taken: Paging<T> = {
      rows: join(inPlace, added, before.rows.filter(isEarly)),
      status: 'ready',
      isAtEnd: 'rows' in answer ? !cursor : isEnd(running, page),
      number,
      next: {
        offset: offset + counted(page),
        cursor: cursor ?? undefined,
        last: new Set(loaded.map(key)),
      },
    };
    return running.changes.reduce(change, taken);
  }

  function fail(state: Paging<T>, number: number, error: unknown): Paging<T> {
    const { status, running } = state;
    if (!running || state.number !== number) return state;
    return {
      ...state,
      running: undefined,
      failure: { part: running.part, error },
      status: status === 'loading' ? 'failed' : status,
    };
  }

  return { key, begin, change, take, fail };
}
