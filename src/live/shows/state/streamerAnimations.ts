import type { RoomGift } from '../../gifts/giftRules';

/** An animation that the host plays, once members have given enough in its event. */
export interface StreamerAnimation {
  event: string;
  /** What is given for one more. */
  coin?: number;
  /** How many the host begins with. */
  count?: number;
  disable?: boolean;
  simulation_gift: RoomGift;
}

interface Plays {
  count: number;
  /** What was given since the last one was earned. */
  balance: number;
}

export type PlaysByEvent = Readonly<Record<string, Plays>>;

/** What the service sends is a list, or a record whose numbered entries are one. */
export const animationsIn = (sent: object): StreamerAnimation[] =>
  Object.values(sent).filter((one) => Object(one).event && Object(one).simulation_gift);

/** Those that are new begin with what the service gives; the others keep what the host has earned. */
export const withNew = (
  plays: PlaysByEvent,
  animations: readonly StreamerAnimation[],
): PlaysByEvent => ({
  ...Object.fromEntries(animations.map(({ event, count = 0 }) => [event, { count, balance: 0 }])),
  ...plays,
});

export function withGiven(
  plays: PlaysByEvent,
  { event, coin: price = 0 }: StreamerAnimation,
  coin: number,
): PlaysByEvent {
  const { count = 0, balance = 0 } = plays[event] ?? {};
  const given = balance + coin;
  const earned = price > 0 ? Math.floor(given / price) : 0;
  return { ...plays, [event]: { count: count + earned, balance: given - earned * price } };
}
