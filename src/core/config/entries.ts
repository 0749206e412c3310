import { type ContentLanguage, contentLanguage } from '../session/languages';

/** Whether a build knows how to show an entry. An entry without a version is not shown. */
export const isKnown = ({ version }: { version?: number }, newest: number) =>
  version !== undefined && version <= newest;

type Bound = string | undefined;

/** Whether now lies in a time window: from its start to just before its end. Both bounds are needed. */
export const isWithin = (start: Bound, end: Bound, now = Date.now()) =>
  now >= Date.parse(start ?? '') && now < Date.parse(end ?? '');

/** The same for entries that are always live unless they name a start and an end, both readable. */
export function isOpenOrWithin(start: Bound, end: Bound, now = Date.now()) {
  const bounded = !Number.isNaN(Date.parse(start ?? '') + Date.parse(end ?? ''));
  return !bounded || isWithin(start, end, now);
}

/** What a table holds for a language, else what it holds for every other one. */
export function forLanguage<T>(
  id: number | undefined,
  table: { [L in ContentLanguage | 'other']?: T },
): T | undefined {
  return table[contentLanguage(id) ?? 'other'] ?? table.other;
}
