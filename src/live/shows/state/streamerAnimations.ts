import type { RoomGift } from '../../gifts/giftRules';

/** An animation that the host can play after enough gifts in its event. */
export interface StreamerAnimation {
  event: string;
  /** The cans for each further play. */
  coin?: number;
  /** The number of plays at the start. */
  count?: number;
  disable?: boolean;
  simulation_gift: RoomGift;
}

interface Plays {
  count: number;
  /** The cans since the last earned play. */
  balance: number;
}

export type PlaysByEvent = Readonly<Record<string, Plays>>;

/** The service sends a list, or a record with numbered entries. */
export const animationsIn = (sent: object): StreamerAnimation[] =>
  Object.values(sent).filter((one) => Object(one).event && Object(one).simulation_gift);

/** New animations start with the service's count; known ones keep their earned plays. */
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
