import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { createStore } from '@/core/createStore';
import type { PageAnswer, PageRequest } from '@/core/paging';
import type { Clan } from '@/models/Clan';
import type { User } from '@/models/User';

/** Whom the member looks for among those whom a word finds. */
export interface Wish {
  /** True for men. */
  gender?: boolean;
  age?: number;
}

/** A pause in typing after which the word is searched for. */
const TYPING_MS = 250;
const PAGE = 50;
/** Rows that fill a screen. */
const SCREENFUL = 15;
/** How many are looked through to fill it. Rarer members are found by a longer word. */
const MOST = 500;

/**
 * The results for one word. Every word has a list of its own, so that results of an older one never show. `leave` ends
 * the search, also before it has begun.
 */
function findingsOf<T extends { id?: number }>(
  ask: (page: PageRequest, isOver: () => boolean) => Promise<PageAnswer<T>>,
) {
  let hasLeft = false;
  const typed = new Promise((resolve) => setTimeout(resolve, TYPING_MS));
  const list = createPagedList<T>({
    async fetch(page) {
      await typed;
      return hasLeft ? [] : ask(page, () => hasLeft);
    },
    keyOf: ({ id }) => id,
    limit: PAGE,
  });
  return {
    ...list,
    leave() {
      hasLeft = true;
    },
  };
}

const client = () => ApiClient.sharedInstance();

const fits = ({ gender, age }: Wish, member: User): boolean =>
  (gender === undefined || Boolean(member.gender) === gender) &&
  (age === undefined || member.age === age);

/** The service can't filter, so pages are loaded until a screen is full of members who fit. */
export function findMembers(keyword: string, wish: Wish = {}) {
  const hasGivenUp = createStore(false);
  const found = findingsOf<User>(async ({ cursor }, isOver) => {
    const rows: User[] = [];
    const start = Number(cursor ?? 0);
    let offset = start;
    let isAtEnd = false;
    while (!isAtEnd && !isOver() && rows.length < SCREENFUL && offset < start + MOST) {
      const page = (await client().fetchSearchUser({ keyword, limit: PAGE, offset })) ?? [];
      rows.push(...page.filter((member) => fits(wish, member)));
      offset += page.length;
      isAtEnd = page.length < PAGE;
    }
    const isTooRare = !isAtEnd && rows.length < SCREENFUL;
    hasGivenUp.set(isTooRare);
    return { rows, cursor: isAtEnd || isTooRare ? null : String(offset) };
  });
  return {
    ...found,
    /** Whether some members were not looked through. */
    useHasGivenUp: hasGivenUp.use,
  };
}

export const findClans = (keyword: string) =>
  findingsOf<Clan>(async () => ({
    rows: (await client().fetchSearchClan({ keyword })) ?? [],
    cursor: null,
  }));
