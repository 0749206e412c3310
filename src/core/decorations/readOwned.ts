import type { Decoration, LiveReward, RewardRecord } from './LiveReward';

const isDecoration = (item: unknown): item is Decoration =>
  typeof (item as Decoration | null)?.url === 'string';

const mapValues = <T>(record: unknown, read: (value: unknown) => T): Record<string, T> =>
  Object.fromEntries(Object.entries(Object(record)).map(([key, value]) => [key, read(value)]));

/** What a member owns, as the service keeps it. A damaged entry takes none of the others with it. */
export const readOwned = (record: unknown): RewardRecord =>
  mapValues(record, (items) => Object.values(Object(items)).filter(isDecoration));

/** The same for all members. */
export const readLiveReward = (table: unknown): LiveReward =>
  mapValues(table, (members) => mapValues(members, readOwned));
