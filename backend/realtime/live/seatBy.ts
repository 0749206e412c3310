import { LONGEST_CHOICE } from '@/models/lengths';
import type { Member } from '../../world/Member';
import { isListening, type Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { isBarred } from './lineBy';
import { nodeOf, seatOf } from './rooms';

/** A member's change to the seats of a live room. */
interface Change {
  readonly world: World;
  readonly live: Database;
  readonly stream: Stream;
  readonly by: Member;
}

const SEATS = 8;
const seated = ['on_mic', 'mute'];
/** A granted seat is kept for its member. */
const taken = [...seated, 'get_ticket'];
const anything = [...taken, 'raise_hand', 'cancel', 'reject'];
const none = 'none';

/** The types that may be written, each with those that it may replace. */
type Steps = Readonly<Record<string, readonly string[]>>;

/** Hosts sit in their own room. Others have to ask for a seat, and be let in. */
const steps: Record<'host' | 'guest' | 'byHost', Steps> = {
  host: { on_mic: [none, ...anything], mute: [none, ...anything] },
  guest: { raise_hand: [none, ...anything], on_mic: taken, mute: taken, cancel: anything },
  byHost: { get_ticket: ['raise_hand'], reject: ['raise_hand'], cancel: anything },
};

const typeOf = (entry: unknown): string => String(Object(entry).type ?? none);

type Seats = Readonly<Record<string, unknown>>;

export const seatsIn = (live: Pick<Database, 'read'>, stream: Stream): Seats =>
  Object(live.read(`${nodeOf(stream)}/on_air`));

/** Whether somebody speaks in the room, or wants to. */
export const hasPlace = (entry: unknown): boolean =>
  [...taken, 'raise_hand'].includes(typeOf(entry));

function mayWrite(
  { live, stream, by }: Change,
  seats: Seats,
  owner: Member,
  type: string,
): boolean {
  const leads = by === stream.host || by.is_admin;
  if (by !== owner && !leads) return false;
  const role = by !== owner ? 'byHost' : by === stream.host ? 'host' : 'guest';
  const isFull = () =>
    Object.values(seats).filter((one) => taken.includes(typeOf(one))).length >= SEATS;
  if (type === 'get_ticket' && isFull()) return false;
  // Members who have left may still give up their place.
  if (role === 'guest' && type !== 'cancel' && !isListening(stream, by)) return false;
  if (type === 'raise_hand' && isBarred(live, stream, by)) return false;
  return Boolean(steps[role][type]?.includes(typeOf(seats[owner.id])));
}

/**
 * The room's entry for a seat that a device has written. Who sits there is filled in by the service. Nothing when the
 * member may not write it.
 */
export function seatBy(
  change: Change,
  id: string,
  sent: unknown,
  seats = seatsIn(change.live, change.stream),
): object | null | undefined {
  const { world, live, stream, by } = change;
  const owner = world.members.withId(id);
  if (!owner || String(owner.id) !== id) return undefined;
  if (sent === null) return by === owner ? null : undefined;
  const type = typeOf(sent);
  if (!mayWrite(change, seats, owner, type)) return undefined;
  const { timestamp } = Object(seats[id]);
  const { cancelByHost, shouldRenewToken } = Object(sent);
  return {
    ...seatOf(owner),
    type,
    // Seats stand in the order in which they were granted.
    timestamp: (seated.includes(type) && timestamp) || live.now(),
    ...(owner === stream.host && { isHost: true }),
    ...(type === 'cancel' && {
      cancelByHost: cancelByHost === true,
      shouldRenewToken: shouldRenewToken === true,
    }),
  };
}

/** The seats that a device has written all at once: hosts close them together. */
export function seatsBy(change: Change, sent: unknown): object | undefined {
  const before = seatsIn(change.live, change.stream);
  const after: Seats = Object(sent);
  const seats: Record<string, unknown> = {};
  for (const id of Object.keys({ ...before, ...after })) {
    seats[id] = seatBy(change, id, after[id] ?? null, before);
    if (seats[id] === undefined) return undefined;
  }
  return seats;
}

/** The emoji over a member's own seat, while they sit there. */
export function seatEmojiBy({ live, stream, by }: Change, id: string, sent: unknown): unknown {
  const isSeated = String(by.id) === id && seated.includes(typeOf(seatsIn(live, stream)[id]));
  const isName = typeof sent === 'string' && sent.length <= LONGEST_CHOICE;
  return isSeated && (isName || sent === false) ? sent : undefined;
}
