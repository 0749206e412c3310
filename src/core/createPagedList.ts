import { createStore } from './createStore';

const PAGE = 50;

interface Source<T> {
  fetch: (page: { limit: number; offset: number }) => Promise<readonly T[]>;
  keyOf: (row: T) => unknown;
  /** Rows that the server counts but this list does not show. */
  shows?: (row: T) => boolean;
  /** How many rows of the server's list are here; without it the pages are counted. */
  offsetOf?: (rows: readonly T[]) => number;
  /** What a reload makes of the rows that are here; without it the new ones take their place. */
  renew?: (held: readonly T[], loaded: readonly T[]) => readonly T[];
}

export interface PagedRows<T> {
  readonly rows: readonly T[];
  /** `failed` only while there is nothing to show. */
  readonly status: 'loading' | 'ready' | 'failed';
  /** The server has no further page. */
  readonly isAtEnd: boolean;
}

/**
 * A list that comes from the server in pages. One request runs at a time, a failed one leaves the rows as they are,
 * and no row is there twice. The promises say whether rows have come; they never reject.
 */
export function createPagedList<T>(source: Source<T>) {
  const { fetch, keyOf, shows = () => true, renew = (_, loaded) => loaded } = source;
  const store = createStore<PagedRows<T>>({ rows: [], status: 'loading', isAtEnd: false });
  const change = (fields: Partial<PagedRows<T>>) => store.set({ ...store.get(), ...fields });
  let pages = 0;
  /** The newest request; an older one that answers late is not heard. */
  let running: object | undefined;

  async function request(
    page: { limit: number; offset: number },
    take: (loaded: readonly T[]) => void,
  ): Promise<boolean> {
    const own = {};
    running = own;
    try {
      const loaded = await fetch(page);
      if (running !== own) return false;
      running = undefined;
      take(loaded);
      return true;
    } catch {
      if (running !== own) return false;
      running = undefined;
      const { rows, status } = store.get();
      if (status === 'loading') change({ status: rows.length > 0 ? 'ready' : 'failed' });
      return false;
    }
  }
  const reload = (count: number) =>
    request({ limit: PAGE * count, offset: 0 }, (loaded) => {
      pages = count;
      const rows = renew(store.get().rows, loaded.filter(shows));
      change({ rows, status: 'ready', isAtEnd: false });
    });

  return {
    ...store,
    /** Loads the first page, in place of all that are here. */
    load(): Promise<boolean> {
      if (store.get().status === 'failed') change({ status: 'loading' });
      return reload(1);
    },
    /** Loads everything anew that was loaded before. */
    refetch: () => reload(Math.max(1, pages)),
    /** Loads the next page, unless something is being loaded or nothing is left. */
    async more(): Promise<boolean> {
      if (running || store.get().isAtEnd || pages === 0) return false;
      const offset = source.offsetOf?.(store.get().rows) ?? PAGE * pages;
      return request({ limit: PAGE, offset }, (loaded) => {
        if (loaded.length === 0) return change({ isAtEnd: true });
        pages += 1;
        const { rows } = store.get();
        const held = new Set(rows.map(keyOf));
        const added = loaded.filter((row) => shows(row) && !held.has(keyOf(row)));
        change({ rows: [...rows, ...added] });
      });
    },
    /** Something has happened to the rows that did not come with a page. */
    change: (to: (rows: readonly T[]) => readonly T[]) => change({ rows: to(store.get().rows) }),
  };
}

export type PagedList<T> = ReturnType<typeof createPagedList<T>>;
