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
  /** What was here when it began, and what has happened since. */
  readonly rows: readonly T[];
  readonly next?: Next;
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
}

/**
 * How a list that comes in pages goes on. An answer counts as if it had come at the moment when it was asked for, and
 * whatever has happened to the rows since is done again on top of it.
 */
export function pagingBy<T>({ keyOf, shows = () => true }: PagingRules<T>) {
  const key = (row: T) => String(keyOf(row));

  /** Each row once, where it stands first. */
  function join(...parts: (readonly T[])[]): readonly T[] {
    const rows = new Map<string, T>();
    for (const row of parts.flat()) if (!rows.has(key(row))) rows.set(key(row), row);
    return [...rows.values()];
  }

  const begin = (state: Paging<T>, part: Part): Paging<T> => ({
    ...state,
    failure: undefined,
    number: state.number + 1,
    running: { part, rows: state.rows, next: state.next, changes: [] },
  });

  function change(state: Paging<T>, to: Change<T>): Paging<T> {
    const { next, running } = state;
    const rows = to(state.rows);
    // What comes or goes here does so at the service, too, and moves the pages that follow.
    const moved = rows.length - state.rows.length;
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
    const loaded = page.filter((row) => row != null);
    const isNext = running.part === 'next';
    const last = new Set(loaded.map(key));
    // A service that knows no pages answers with the same rows again.
    const isRepeated = isNext && [...last].every((one) => running.next?.last.has(one));
    const taken: Paging<T> = {
      rows: join(isNext ? running.rows : [], loaded.filter(shows)),
      status: 'ready',
      isAtEnd: 'rows' in answer ? !cursor : page.length === 0 || isRepeated,
      number,
      next: {
        offset: (isNext ? (running.next?.offset ?? 0) : 0) + page.length,
        cursor: cursor ?? undefined,
        last,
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
