/*
 * Turns a count, a host's category and a member's introduction and interests into text for
 * display.
 */
import { getAngelCategory, getCategoryText } from '@/core/config/categories';
import { readable } from '@/core/readable';
import type { User } from '@/models/User';

/** 12399 as "12.3k": rounded down. */
export const thousandToK = (count = 0): string =>
  count < 10_000 ? String(count) : `${(Math.floor(count / 100) / 10).toFixed(1)}k`;

/** A host's topic. */
export function categoryText({ isAngel, category }: User): string | undefined {
  // With `isAngel` in the condition, nothing matches for anybody but a host, and the result is
  // undefined.
  const found = getAngelCategory().find((one) => isAngel && one.category === category);
  return found && (getCategoryText(found) ?? found.text);
}

/** The member's intro and interests. */
export function wordsOf({ intro, interests = [] }: User): string[] {
  // An empty array adds nothing to the result of `flatMap`, so missing and empty titles vanish
  // before the join.
  const titles = interests.flatMap(({ title }) => title || []);
  return [readable(intro ?? ''), titles.filter((title) => title !== intro).join(', ')].filter(
    Boolean,
  );
}
