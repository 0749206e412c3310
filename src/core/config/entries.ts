import { serviceNow } from '@/core/time/serviceClock';
import { getConfigKeyWithFavorLanguages } from '../session/languages';
import { type ContentLanguage, contentLanguage, type Region } from '../session/regions';

/** Whether this build can show an entry. One without a version is not shown. */
export const isKnown = ({ version }: { version?: number }, newest: number) =>
  (version ?? Number.POSITIVE_INFINITY) <= newest;

const time = (text?: string) => Date.parse(text ?? '');

/** Whether now lies in a time window: from its start to just before its end. Both bounds are needed. */
export const isWithin = (start?: string, end?: string) =>
  serviceNow() >= time(start) && serviceNow() < time(end);

/** Whether an entry is live now. Without both bounds it always is. */
export const isOpenOrWithin = (start?: string, end?: string) =>
  Number.isNaN(time(start)) || Number.isNaN(time(end)) || isWithin(start, end);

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
