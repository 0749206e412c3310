/*
 * Checks which lane a gift takes, how its count grows and when it leaves. `after` sends gifts
 * through `withGift`, beginning with two empty lanes, and `seen` shortens the result to texts such
 * as "1 rose x2".
 */
import { type GiftLanes, type GiftRun, withGift, withoutOld } from './giftLanes';

const gift = (who: number, name: string, at: number, isOwn = false): GiftRun => ({
  message: { type: 'gift', user: { id: who }, gift: { name, coin: 1 } },
  count: 1,
  at,
  isOwn,
});
const seen = (lanes: GiftLanes) =>
  lanes.map((run) => run && `${run.message.user?.id} ${run.message.gift?.name} x${run.count}`);
const after = (...gifts: GiftRun[]) => gifts.reduce<GiftLanes>(withGift, [undefined, undefined]);

// In the third case the rose at 3 makes the first lane the newer one, so the cake replaces the run
// from 2. In the last, 4000 - 1000 is exactly the limit of 3000, which no longer continues the
// run.
it.each([
  [
    'counts a run in its place',
    [gift(1, 'rose', 1), gift(1, 'rose', 2000)],
    ['1 rose x2', undefined],
  ],
  ['shows two at a time', [gift(1, 'rose', 1), gift(2, 'rose', 2)], ['1 rose x1', '2 rose x1']],
  [
    'gives a third the place of the older one',
    [gift(1, 'rose', 1), gift(2, 'rose', 2), gift(1, 'rose', 3), gift(3, 'cake', 4)],
    ['1 rose x2', '3 cake x1'],
  ],
  [
    'begins anew after three seconds',
    [gift(1, 'rose', 0), gift(1, 'rose', 1000), gift(1, 'rose', 4000)],
    ['1 rose x1', undefined],
  ],
])('%s', (_, gifts, expected) => expect(seen(after(...gifts))).toEqual(expected));

it('takes the member’s own run away when it ends, and others two seconds later', () => {
  const lanes = after(gift(7, 'rose', 0, true), gift(1, 'rose', 0));
  expect(seen(withoutOld(lanes, 1999))).toEqual(['7 rose x1', '1 rose x1']);
  // A run is already gone at the very moment of its end.
  expect(seen(withoutOld(lanes, 2000))).toEqual([undefined, '1 rose x1']);
  expect(seen(withoutOld(lanes, 4000))).toEqual([undefined, undefined]);
});
