import type { RoomMessage } from '../../messages/ChatLine';

/** The latest of equal gifts from one member. */
export interface GiftRun {
  message: RoomMessage;
  count: number;
  isOwn: boolean;
  at: number;
}

/** Two runs show at a time, each in its lane. */
export type GiftLanes = readonly [GiftRun | undefined, GiftRun | undefined];

export const HOLD_MS = 4_000;
/** The member's own run ends earlier. */
const OWN_MS = 2_000;
const RUN_MS = 3_000;

const keyOf = ({ message }: GiftRun) => `${message.user?.id} ${message.gift?.name}`;
export const endOf = ({ isOwn, at }: GiftRun) => at + (isOwn ? OWN_MS : HOLD_MS);

/** A run keeps its lane. A new one takes a free lane, or the older run's. */
function laneFor(lanes: GiftLanes, run: GiftRun): number {
  const same = lanes.findIndex((one) => one && keyOf(one) === keyOf(run));
  if (same >= 0) return same;
  const [first, second] = lanes.map((one) => one?.at ?? -1) as [number, number];
  return second < first ? 1 : 0;
}

export function withGift(lanes: GiftLanes, run: GiftRun): GiftLanes {
  const lane = laneFor(lanes, run);
  const last = lanes[lane];
  const goesOn = last && keyOf(last) === keyOf(run) && run.at - last.at < RUN_MS;
  const count = Math.max(run.count, goesOn ? last.count + 1 : 1);
  return lanes.map((one, place) =>
    place === lane ? { ...run, count } : one,
  ) as unknown as GiftLanes;
}

export const keepOnly = (lanes: GiftLanes, stays: (run: GiftRun) => boolean): GiftLanes =>
  lanes.map((run) => (run && stays(run) ? run : undefined)) as unknown as GiftLanes;

export const withoutOld = (lanes: GiftLanes, now: number): GiftLanes =>
  keepOnly(lanes, (run) => endOf(run) > now);
