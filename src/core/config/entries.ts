import {
  type ContentLanguage,
  contentLanguage,
  getConfigKeyWithFavorLanguages,
  type Region,
} from '../session/languages';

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

/**
 * What stands for a language in a table. Languages that the table does not name read its `other`;
 * one that it names without a value has none.
 */
export function forLanguage<T>(
  id: number | undefined,
  table: { [L in ContentLanguage | 'other']?: T },
): T | undefined {
  const language = contentLanguage(id);
  return table[language && language in table ? language : 'other'];
}

/** The entry of the member's region, while it is enabled. */
export function ofRegion<T extends { enabled?: boolean }>(
  entries?: { [R in Region]?: T },
): T | undefined {
  const region = getConfigKeyWithFavorLanguages();
  const entry = region ? entries?.[region] : undefined;
  return entry?.enabled ? entry : undefined;
}
