import { createStore } from './createStore';
import {
  type Change,
  type PageAnswer,
  type PagedRows,
  type PageRequest,
  type Paging,
  type PagingRules,
  pagingBy,
} from './paging';

const LIMIT = 50;

interface Source<T> extends PagingRules<T> {
  fetch: (page: PageRequest) => Promise<PageAnswer<T>>;
  /** How many rows a page has. */
  limit?: number;
}

/** A copy with changes. A record stays what it is, with all that it can do. */
export const withChanges = <T>(row: T, to: Partial<T> | ((row: T) => T)): T =>
  typeof to === 'function'
    ? to(row)
    : Object.assign(Object.create(Object.getPrototypeOf(row)), row, to);

/**
 * A list that comes from the service in pages, and hears of news meanwhile. `ui/PagedListView` shows it and loads its
 * pages as they are needed.
 *
 *     const members = createPagedList<User>({
 *       fetch: (page) => ApiClient.sharedInstance().fetchMembers(page),
 *       keyOf: ({ id }) => id,
 *     });
 *     members.update(id, { online: true });          // from anywhere, by the row's id; so do `remove` and `put`
 *     members.change((rows) => moveUp(rows, news));  // a rule of the list's own, such as "who writes goes up"
 *     members.refetch();                             // after an absence
 *
 * News are never lost to an answer that was on its way: they are done again on the rows that it brings. So a change
 * says how a row is, not what is added to it, and does nothing to a row that knows it already.
 *
 * The promises say whether rows have come; they never reject. A request that fails leaves the rows as they are.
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
    set(paging.begin(get(), part, page.limit));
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

  /** Loads the first page, in place of all that is here. */
  function load(): Promise<boolean> {
    if (get().status === 'failed') set({ ...get(), status: 'loading' });
    return request('all', { limit, offset: 0 });
  }

  /** Loads on until there is something more to show, unless something is being loaded or nothing is left. */
  async function more(): Promise<boolean> {
    const { next, running, isAtEnd, rows } = get();
    if (!next || running || isAtEnd) return false;
    const { offset, cursor } = next;
    const hasCome = await request('next', { limit, offset, ...(cursor && { cursor }) });
    return hasCome && get().rows.length === rows.length ? more() : hasCome;
  }

  /** Loads everything anew that was loaded before, so that nobody loses their place. */
  async function refetch(): Promise<boolean> {
    const { next, running, failure, isAtEnd } = get();
    const count = next?.offset ?? 0;
    // Where the list had come to its end, an answer with room to spare tells that it still does.
    const wanted = isAtEnd ? count + limit : Math.max(count, limit);
    // The member waits at the end for a page that this request overtakes.
    const isWanted = running?.part === 'next' || failure?.part === 'next';
    const hasCome = await request('all', { limit: wanted, offset: 0 });
    if (hasCome && isWanted) more();
    return hasCome;
  }

  return {
    get: (): PagedRows<T> => get(),
    use: (): PagedRows<T> => store.use(),
    keyOf: paging.key,

    load,

    /** Loads the first page, once for all who need it. */
    start: () => first ?? load(),

    refetch,

    more,

    /** Forgets everything, also what is on its way: the list is about something else from now on. */
    clear() {
      first = undefined;
      set({ ...nothing, number: get().number + 1 });
    },

    /** Changes the row with this id, if it is here. */
    update: (id: unknown, to: Partial<T> | ((row: T) => T)) =>
      change((rows) => rows.map((row) => (isRow(id)(row) ? withChanges(row, to) : row))),

    remove: (id: unknown) => change((rows) => rows.filter((row) => !isRow(id)(row))),

    /** Replaces the row with the same id; one that was not here comes first. */
    put: (row: T) =>
      change((rows) => {
        const isSame = isRow(paging.key(row));
        return rows.some(isSame) ? rows.map((held) => (isSame(held) ? row : held)) : [row, ...rows];
      }),

    /** Something has happened to the rows that did not come with a page. */
    change,
  };
}

export type PagedList<T> = ReturnType<typeof createPagedList<T>>;
