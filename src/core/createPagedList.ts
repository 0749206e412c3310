import { createStore } from './createStore';
import {
  type Change,
  type PageAnswer,
  type PagedRows,
  type PageRequest,
  type Paging,
  type PagingRules,
  pageAfter,
  pagingBy,
} from './paging';

const LIMIT = 50;

interface Source<T> extends PagingRules<T> {
  fetch: (page: PageRequest) => Promise<PageAnswer<T>>;
  /** How many rows a page has. */
  limit?: number;
}

/** A copy of a record with some fields changed, which keeps its class and methods. */
export const withChanges = <T>(row: T, to: Partial<T> | ((row: T) => T)): T =>
  typeof to === 'function'
    ? to(row)
    : Object.assign(Object.create(Object.getPrototypeOf(row)), row, to);

/**
 * A list that the service sends in pages (pagination), and that live updates can change. `ui/PagedListView` shows it
 * with infinite scrolling.
 *
 *     const members = createPagedList<User>({
 *       fetch: (page) => ApiClient.sharedInstance().fetchMembers(page),
 *       keyOf: ({ id }) => id,
 *     });
 *     members.update(id, { online: true });          // from anywhere, by the row's id; so do `remove` and `put`
 *     members.change((rows) => moveUp(rows, news));  // a rule of the list's own, such as "who writes goes up"
 *     members.refetch();                             // after an absence
 *
 * A change that comes while a page is loading is applied again to the rows that arrive. So changes must be idempotent:
 * they set a value instead of adding to one.
 *
 * The promises resolve with whether rows have arrived, and never reject. A failed request leaves the rows as they are.
 */
export function createPagedList<T>({ fetch, limit = LIMIT, ...rules }: Source<T>) {
  const paging = pagingBy(rules);
  const nothing = { rows: [], status: 'loading', isAtEnd: false } as const;
  const store = createStore<Paging<T>>({ ...nothing, number: 0 });
  const { get, set } = store;
  const isRow = (id: unknown) => (row: T) => paging.key(row) === String(id);
  const change = (to: Change<T>) => set(paging.change(get(), to));

  let first: Promise<boolean> | undefined;

  function request(part: 'all' | 'next', page: PageRequest): Promise<boolean> {
    const answer = ask(part, page);
    first ??= answer;
    return answer;
  }

  async function ask(part: 'all' | 'next', page: PageRequest): Promise<boolean> {
    set(paging.begin(get(), part, page));
    const { number } = get();
    try {
      const answer = await fetch(page);
      const isNewest = get().number === number;
      set(paging.take(get(), number, answer));
      return isNewest;
    } catch (error) {
      set(paging.fail(get(), number, error));
      return false;
    }
  }

  /** Loads the first page, which replaces all rows. */
  function load(): Promise<boolean> {
    if (get().status === 'failed') set({ ...get(), status: 'loading' });
    return request('all', { limit, offset: 0 });
  }

  /** Loads the next page, unless a request is running or the list is complete. Pages with nothing new are skipped. */
  async function more(): Promise<boolean> {
    const { next, running, isAtEnd, rows } = get();
    if (!next || running || isAtEnd) return false;
    const hasCome = await request('next', pageAfter(next, limit));
    return hasCome && get().rows.length === rows.length ? more() : hasCome;
  }

  /** Reloads as many rows as were loaded, so that the scroll position stays. */
  async function refetch(): Promise<boolean> {
    const { next, running, failure, isAtEnd } = get();
    const count = next?.offset ?? 0;
    // One page more than a complete list has: a reply that doesn't fill it tells that the list is still complete.
    const wanted = isAtEnd ? count + limit : Math.max(count, limit);
    // This request replaces the one for the next page, which is then loaded after it.
    const isWanted = running?.part === 'next' || failure?.part === 'next';
    const hasCome = await request('all', { limit: wanted, offset: 0 });
    // A complete list that has become shorter may go on, for all that its reply tells, and nobody scrolls to its end again.
    const isShorter = isAtEnd && (get().next?.offset ?? 0) < wanted;
    if (hasCome && (isWanted || isShorter)) more();
    return hasCome;
  }

  return {
    get: (): PagedRows<T> => get(),
    use: (): PagedRows<T> => store.use(),
    keyOf: paging.key,

    load,

    /** Loads the first page once, however often it is called. */
    start: () => first ?? load(),

    refetch,

    more,

    /** Removes all rows and ignores running requests, for instance because the query has changed. */
    clear() {
      first = undefined;
      set({ ...nothing, number: get().number + 1 });
    },

    /** Changes the row with this id, if it is here. */
    update: (id: unknown, to: Partial<T> | ((row: T) => T)) =>
      change((rows) => rows.map((row) => (isRow(id)(row) ? withChanges(row, to) : row))),

    remove: (id: unknown) => change((rows) => rows.filter((row) => !isRow(id)(row))),

    /** Replaces the row with the same id, or adds it at the top (upsert). */
    put: (row: T) =>
      change((rows) => {
        const isSame = isRow(paging.key(row));
        return rows.some(isSame) ? rows.map((held) => (isSame(held) ? row : held)) : [row, ...rows];
      }),

    /** Changes all rows by a function. */
    change,
  };
}

export type PagedList<T> = ReturnType<typeof createPagedList<T>>;
