import { getAngelCategory, getCategoryText } from '@/core/config/categories';
import { isInUS } from '@/core/session/languages';
import { MILES_PER_KM } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';

/** 12399 as "12.3k": cut, never rounded up. */
export const thousandToK = (count = 0): string =>
  count < 10_000 ? String(count) : `${(Math.floor(count / 100) / 10).toFixed(1)}k`;

export function distanceText({ distance }: User): string {
  if (!distance) return Strings.cannotPositioning;
  return isInUS()
    ? `${Math.round(distance * MILES_PER_KM)}${Strings.mile}`
    : `${Math.round(distance)}${Strings.km}`;
}

/** What a host talks about. */
export function categoryText({ isAngel, category }: User): string | undefined {
  const found = getAngelCategory().find((one) => isAngel && one.category === category);
  return found && (getCategoryText(found) ?? found.text);
}

/** A member in their own words, and what they like. */
export function wordsOf({ intro, interests = [] }: User): string[] {
  const titles = interests.flatMap(({ title }) => title || []);
  return [intro ?? '', titles.filter((title) => title !== intro).join(', ')].filter(Boolean);
}
