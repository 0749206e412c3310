import type { KnightInfo } from '@/models/KnightInfo';

type Price = Pick<KnightInfo, 'knightPrice' | 'knightPriceTolerance'>;

/** What the service asks for when nobody guards the streamer. */
export const FIRST_PRICE = 100;
const STEP = 10;

/** The bid after a press on plus or minus. It is never below what the service takes. */
export function nextBid(bid: number, steps: 1 | -1, info: Price): number {
  const { knightPrice = FIRST_PRICE, knightPriceTolerance = STEP } = info;
  const next = bid + steps * knightPriceTolerance;
  return next < knightPrice ? bid : next;
}

/** The bid that was typed, in whole steps; nothing when it would not be taken. */
export function typedBid(text: string, { knightPrice = FIRST_PRICE }: Price): number | undefined {
  const bid = Math.floor(Number.parseInt(text, 10) / STEP) * STEP;
  return bid >= knightPrice ? bid : undefined;
}
