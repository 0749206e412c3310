import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import type { PageAnswer, PageRequest } from '@/core/paging';
import type { Clan } from '@/models/Clan';
import type { User } from '@/models/User';

/** Whom the member looks for among those whom a word finds. */
export interface Wish {
  /** True for men. */
  gender?: boolean;
  age?: number;
}

/** While somebody types on, the word is not whole yet. */
const TYPING_MS = 250;
const PAGE = 50;
/** So many fill a screen. */
const SCREENFUL = 15;

/**
 * What one word finds. Every word has a list of its own, so that nobody sees what an older one has found. `leave` ends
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

/** The service knows no wishes: it is asked on until there is a screen full of members who fit. */
export const findMembers = (keyword: string, wish: Wish = {}) =>
  findingsOf<User>(async ({ cursor }, isOver) => {
    const rows: User[] = [];
    let offset = Number(cursor ?? 0);
    let isAtEnd = false;
    while (!isAtEnd && !isOver() && rows.length < SCREENFUL) {
      const page = (await client().fetchSearchUser({ keyword, limit: PAGE, offset })) ?? [];
      rows.push(...page.filter((member) => fits(wish, member)));
      offset += page.length;
      isAtEnd = page.length < PAGE;
    }
    return { rows, cursor: isAtEnd ? null : String(offset) };
  });

export const findClans = (keyword: string) =>
  findingsOf<Clan>(async () => ({
    rows: (await client().fetchSearchClan({ keyword })) ?? [],
    cursor: null,
  }));
