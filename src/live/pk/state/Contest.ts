import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import type { Picture } from '@/models/Picture';

/** One of the two hosts, from a contest's record. */
export interface Contestant {
  user_id: Id;
  name?: string;
  /** True for a man. */
  gender?: boolean;
  profile_picture?: Picture;
  background_picture?: string;
  room_history_id?: Id;
  /** The voice channel of their room. */
  room_name?: string;
}

/** A few minutes in which two hosts compete for gifts. */
export interface Contest {
  id: Id;
  startAt: number;
  endAt: number;
  /** The host of this room. */
  main: Contestant;
  opponent: Contestant;
  /** The totals of both before the start, which don't count. */
  initial?: Scores;
}

export interface Scores {
  main: number;
  other: number;
}

const isCount = (value: unknown): value is number => typeof value === 'number' && value >= 0;

/** The contest in a room's record; missing if that is damaged or about others. */
export function readContest(record: Record<string, unknown>, hostId?: Id): Contest | undefined {
  const { id, start_at, end_at, users, initialMainGift, initialOtherGift } = record;
  const startAt = Date.parse(String(start_at));
  const endAt = Date.parse(String(end_at));
  const contestants = Object.values(Object(users)) as Contestant[];
  const main = contestants.find((one) => sameId(one?.user_id, hostId));
  const opponent = contestants.find((one) => one && !sameId(one.user_id, hostId));
  if (id == null || !main || !opponent || !(startAt < endAt)) return undefined;
  const initial =
    isCount(initialMainGift) && isCount(initialOtherGift)
      ? { main: initialMainGift, other: initialOtherGift }
      : undefined;
  return { id: id as Id, startAt, endAt, main, opponent, initial };
}
