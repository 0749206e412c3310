import type { KnightInfo } from '@/models/KnightInfo';

type Price = Pick<KnightInfo, 'knightPrice' | 'knightPriceTolerance'>;

/** The price without a present knight. */
export const FIRST_PRICE = 100;
const STEP = 10;

/** The bid after a press on plus or minus, never below the minimum. */
export function nextBid(bid: number, steps: 1 | -1, info: Price): number {
  const { knightPrice = FIRST_PRICE, knightPriceTolerance = STEP } = info;
  const next = bid + steps * knightPriceTolerance;
  return next < knightPrice ? bid : next;
}

/** A typed bid, rounded down to whole steps; missing below the minimum. */
export function typedBid(text: string, { knightPrice = FIRST_PRICE }: Price): number | undefined {
  const bid = Math.floor(Number.parseInt(text, 10) / STEP) * STEP;
  return bid >= knightPrice ? bid : undefined;
}
