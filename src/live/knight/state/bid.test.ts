/*
 * Checks stepping and typing of bids against a price of 500 with steps of 50.
 */
import { nextBid, typedBid } from './bid';

const info = { knightPrice: 500, knightPriceTolerance: 50 };

it('goes up without end, and down to what the service takes', () => {
  let bid = 500;
  const bids = ([1, 1, -1, -1, -1] as const).map((step) => {
    bid = nextBid(bid, step, info);
    return bid;
  });
  // The last step would lead to 450, below 500, so the bid stays.
  expect(bids).toEqual([550, 600, 550, 500, 500]);
});

// 1234 / 10 is 123.4, floored to 123, which gives 1230.
it.each([
  ['1234', 1230],
  ['500', 500],
  ['90', undefined],
  ['', undefined],
  ['many', undefined],
])('reads "%s" as %s', (text, bid) => {
  expect(typedBid(text, info)).toBe(bid);
});
