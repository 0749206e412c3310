import { randomInt } from 'node:crypto';
import type { Member } from './Member';
import { Refusal } from './Refusal';
import type { Stream } from './Streams';
import type { World } from './World';
import type { WorldEmitter } from './WorldEvents';

/** Cans that somebody has put into a live room, for those who are quick. */
export interface Envelope {
  readonly name: string;
  readonly giver: Member;
  readonly cans: number;
  /** From then on it can be drawn from. */
  readonly availableAt: number;
  /** The portions that are left. */
  readonly portions: number[];
  readonly taken: Map<Member, number>;
}

const WAITING_MS = 180_000;
/** Ten seconds, and two for the network. */
const OPEN_MS = 12_000;
const PORTIONS = 5;

/** Random portions of at least one can. */
function portionsOf(cans: number): number[] {
  const spare = cans - PORTIONS;
  const cuts = Array.from({ length: PORTIONS - 1 }, () => randomInt(spare + 1));
  const edges = [0, ...cuts.sort((a, b) => a - b), spare];
  return edges.slice(1).map((edge, place) => 1 + edge - (edges[place] ?? 0));
}

export const fillEnvelope = (name: string, giver: Member, cans: number, now: number): Envelope => ({
  name,
  giver,
  cans,
  availableAt: now + WAITING_MS,
  portions: portionsOf(cans),
  taken: new Map(),
});

/** Puts an envelope into a room, and answers how many cans its giver has left. */
export function giveEnvelope(world: World, stream: Stream, giver: Member, cans: number): number {
  const { clock, events } = world;
  const coin = world.wallet.pay(giver, cans);
  const envelope = fillEnvelope(String(world.nextId()), giver, cans, clock.now());
  stream.envelopes.push(envelope);
  events.emit('envelope', { stream, envelope });
  clock.after(WAITING_MS + OPEN_MS + 1, () => giveBack(envelope, events));
  return coin;
}

/** Returns the rest to the giver when the draw is over, or the room. */
export function giveBack({ giver, portions }: Envelope, events: WorldEmitter): void {
  const cans = portions.splice(0).reduce((sum, portion) => sum + portion, 0);
  if (cans === 0) return;
  giver.coin += cans;
  events.emit('envelopeReturned', { giver, cans });
}

/** Answers the cans that the member has drawn, also when the first answer was lost. Who comes late gets none. */
export function drawFrom(envelope: Envelope, member: Member, now: number): number {
  const { availableAt, portions, taken } = envelope;
  const drawn = taken.get(member);
  if (drawn !== undefined) return drawn;
  if (now < availableAt)
    throw new Refusal({
      en: 'The draw has not begun yet.',
      zh: '還沒開搶，請稍等。',
      ko: '아직 추첨이 시작되지 않았어요.',
    });
  if (now > availableAt + OPEN_MS)
    throw new Refusal({
      en: 'This draw is over.',
      zh: '這個紅包已經結束了。',
      ko: '이 복주머니는 끝났어요.',
    });
  const cans = portions.shift() ?? 0;
  taken.set(member, cans);
  member.coin += cans;
  return cans;
}
