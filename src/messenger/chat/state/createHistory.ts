import { createStore } from '@/core/createStore';
import type { ChatMessage } from './ChatMessage';
import { type Messages, renewed, unsentOf } from './messages';

const PAGE = 50;
/** Entries kept, as a lively clan writes thousands in an evening. Those that the member paged back to stay, too. */
const KEPT = 500;

interface History {
  readonly rows: Messages;
  /** `failed` only while there is nothing to show. */
  readonly status: 'loading' | 'ready' | 'failed';
  /** The first page reached back to the very first entry. */
  readonly isWhole: boolean;
  /** The server has no older entries. */
  readonly isAtEnd: boolean;
  /** The older entries did not come; `more` asks for them again. */
  readonly isStuck: boolean;
}

type Fetch = (page: { limit: number; offset: number }) => Promise<Messages>;

/**
 * The entries of a conversation, which go on while they are loaded. Unlike in other lists, news come without ids, so
 * that each page is merged with the entries here. A new conversation needs no first page.
 */
export function createHistory(fetch: Fetch, isNew = false) {
  const store = createStore<History>({
    rows: [],
    status: isNew ? 'ready' : 'loading',
    isWhole: isNew,
    isAtEnd: isNew,
    isStuck: false,
  });
  const { get } = store;
  const set = (fields: Partial<History>) => store.set({ ...get(), ...fields });
  let asked = 0;
  let taken = 0;
  let isLoadingOlder = false;
  let pagedBack = 0;
  /** The entries here when the last page was asked for. */
  let before: Messages = [];

  return {
    get,
    use: store.use,

    change(to: (rows: Messages) => Messages): void {
      const rows = to(get().rows);
      // The loading page adjoins the oldest entry here.
      const most = isLoadingOlder ? rows.length : Math.max(KEPT, pagedBack);
      const kept = rows.filter(({ sending }, place) => place < most || sending);
      // The server still has the rest, and returns it page by page.
      set(kept.length < rows.length ? { rows: kept, isWhole: false, isAtEnd: false } : { rows });
    },

    changeRow: (key: string, fields: Partial<ChatMessage>) =>
      set({ rows: get().rows.map((row) => (row._id === key ? { ...row, ...fields } : row)) }),

    /** The member asks for the first page again. */
    restart: () => set({ status: 'loading' }),

    /** Loads the newest entries. Answers whether that succeeded. */
    async renew(): Promise<boolean> {
      const number = ++asked;
      const { rows } = get();
      try {
        const page = await fetch({ limit: PAGE, offset: 0 });
        // The answer to a later request was faster.
        if (number < taken) return true;
        taken = number;
        const { rows: now, status, isWhole } = get();
        const joined = renewed({ before, now, isFirst: status !== 'ready' }, page);
        before = rows;
        const reachesBack = joined.at(-1)?._id === now.at(-1)?._id;
        set({
          rows: joined,
          status: 'ready',
          isWhole: page.length < PAGE || (isWhole && reachesBack),
          isAtEnd: page.length < PAGE || (get().isAtEnd && reachesBack),
        });
        return true;
      } catch {
        if (get().status === 'loading') set({ status: 'failed' });
        return false;
      }
    },

    /** Loads the next older page, unless it is on its way or there is none. */
    async more(): Promise<void> {
      const { rows, status, isAtEnd } = get();
      if (isLoadingOlder || isAtEnd || status !== 'ready') return;
      isLoadingOlder = true;
      set({ isStuck: false });
      try {
        const page = await fetch({ limit: PAGE, offset: rows.length - unsentOf(rows).length });
        const { rows: now } = get();
        // After a long absence newer entries may have replaced all of these.
        if (now.at(-1)?._id !== rows.at(-1)?._id) return;
        const held = new Set(now.map(({ id }) => String(id)));
        const older = page.filter(({ id }) => !held.has(String(id)));
        set({ rows: [...now, ...older], isAtEnd: page.length === 0 });
        pagedBack = get().rows.length;
      } catch {
        set({ isStuck: true });
      } finally {
        isLoadingOlder = false;
      }
    },
  };
}

export type ChatHistory = ReturnType<typeof createHistory>;
