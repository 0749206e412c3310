import type { Decoration, LiveReward, RewardRecord } from '@/core/decorations/LiveReward';

function readItem(item: unknown): Decoration[] {
  const { url, color } = Object(item);
  if (typeof url === 'string') return [item as Decoration];
  return color ? [{ ...(item as Decoration), url: '' }] : [];
}

const mapValues = <T>(record: unknown, read: (value: unknown) => T): Record<string, T> =>
  Object.fromEntries(Object.entries(Object(record)).map(([key, value]) => [key, read(value)]));

/** A member's decorations in the service's format. Damaged entries are skipped. */
export const readOwned = (record: unknown): RewardRecord =>
  mapValues(record, (items) => Object.values(Object(items)).flatMap(readItem));

/** The decorations of all members, by region and member. */
export const readLiveReward = (table: unknown): LiveReward =>
  mapValues(table, (members) => mapValues(members, readOwned));
