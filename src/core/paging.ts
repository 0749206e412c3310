/** What is asked for: `cursor` is the word of the page before, where the service gives one. */
export interface PageRequest {
  limit: number;
  offset: number;
  cursor?: string;
}

/** The rows, or the rows with the word that the next page is asked for with; without a word there is none. */
export type PageAnswer<T> = readonly T[] | { rows: readonly T[]; cursor?: string | null };

export interface PagedRows<T> {
  readonly rows: readonly T[];
  /** `loading` and `failed` concern the first page; a list that is there stays so. */
  readonly status: 'loading' | 'ready' | 'failed';
  /** There is no further page. */
  readonly isAtEnd: boolean;
  /** Why the newest request did not succeed. A `next` page is asked for again by `more`. */
  readonly failure?: { readonly part: Part; readonly error: unknown };
}

type Part = 'all' | 'next';

export type Change<T> = (rows: readonly T[]) => readonly T[];

/** Where the next page begins, and what the last one held. */
interface Next {
  offset: number;
  cursor?: string;
  last: ReadonlySet<string>;
}

interface Running<T> {
  readonly part: Part;
  /** How many rows were asked for. */
  readonly limit: number;
  /** What was here when it began, and what has happened since. */
  readonly before: Pick<Paging<T>, 'rows' | 'next' | 'isAtEnd'>;
  readonly changes: readonly Change<T>[];
}

/** The whole state of a list. */
export interface Paging<T> extends PagedRows<T> {
  /** Unknown until the first page has come. */
  readonly next?: Next;
  /** The newest request. An answer to any other is not heard. */
  readonly running?: Running<T>;
  readonly number: number;
}

export interface PagingRules<T> {
  keyOf: (row: T) => unknown;
  /** Rows that the service counts but this list does not show. */
  shows?: (row: T) => boolean;
  /** Rows that come from elsewhere, and that the service's pages do not count. */
  isAdded?: (row: T) => boolean;
}

/**
 * How a list that comes in pages goes on. An answer counts as if it had come at the moment when it was asked for, and
 * whatever has happened to the rows since is done again on top of it.
 */
export function pagingBy<T>({ keyOf, shows = () => true, isAdded = () => false }: PagingRules<T>) {
  const key = (row: T) => String(keyOf(row));
  /** A row that nobody can tell from others is damaged. The service counts it, and nobody sees it. */
  const isWhole = (row: T) => row != null && keyOf(row) != null;
  const counted = (rows: readonly T[]) =>
    rows.reduce((count, row) => (row != null && isAdded(row) ? count : count + 1), 0);

  /** Each row once, where it stands first. */
  function join(...parts: (readonly T[])[]): readonly T[] {
    const rows = new Map<string, T>();
    for (const row of parts.flat()) if (!rows.has(key(row))) rows.set(key(row), row);
    return [...rows.values()];
  }

  function begin(state: Paging<T>, part: Part, limit: number): Paging<T> {
    const { rows, next, isAtEnd } = state;
    return {
      ...state,
      failure: undefined,
      number: state.number + 1,
      running: { part, limit, before: { rows, next, isAtEnd }, changes: [] },
    };
  }

  /** An empty page ends the list, or the same rows again, from a service that knows no pages. */
  function isEnd({ part, limit, before }: Running<T>, page: readonly T[]): boolean {
    const count = counted(page);
    if (count === 0) return true;
    if (part === 'next')
      return page.every((row) => !isWhole(row) || before.next?.last.has(key(row)));
    // Loaded anew, a list that had come to its end still does, unless more is there now or something is missing.
    return before.isAtEnd && count < limit && count >= (before.next?.offset ?? 0);
  }

  function change(state: Paging<T>, to: Change<T>): Paging<T> {
    const { next, running } = state;
    const rows = to(state.rows);
    const isSame =
      rows.length === state.rows.length && rows.every((row, i) => row === state.rows[i]);
    if (isSame && !running) return state;
    // What comes or goes here does so at the service, too, and moves the pages that follow.
    const moved = counted(rows) - counted(state.rows);
    return {
      ...state,
      rows,
      next: next && { ...next, offset: Math.max(0, next.offset + moved) },
      running: running && { ...running, changes: [...running.changes, to] },
    };
  }

  function take(state: Paging<T>, number: number, answer: PageAnswer<T>): Paging<T> {
    const { running } = state;
    if (!running || state.number !== number) return state;
    const { rows: page, cursor } = 'rows' in answer ? answer : { rows: answer, cursor: null };
    const { part, before } = running;
    const loaded = page.filter(isWhole);
    const [held, offset] = part === 'next' ? [before.rows, before.next?.offset ?? 0] : [[], 0];
    const taken: Paging<T> = {
      rows: join(held, loaded.filter(shows)),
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
