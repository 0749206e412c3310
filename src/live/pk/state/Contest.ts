import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import type { Picture } from '@/models/Picture';

/** One of the two hosts, as a contest's record has them. */
export interface Contestant {
  user_id: Id;
  name?: string;
  /** True for a man. */
  gender?: boolean;
  profile_picture?: Picture;
  background_picture?: string;
  room_history_id?: Id;
  /** The channel that carries the room's sound. */
  room_name?: string;
}

/** Two hosts see for some minutes who of them is given more. */
export interface Contest {
  id: Id;
  startAt: number;
  endAt: number;
  /** The host of this room. */
  main: Contestant;
  opponent: Contestant;
  /** What both had been given before it began: it doesn't count. */
  initial?: Scores;
}

export interface Scores {
  main: number;
  other: number;
}

const isCount = (value: unknown): value is number => typeof value === 'number' && value >= 0;

/** The contest that a room's record tells of; nothing when the record is damaged, or about others. */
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
