/*
 * Checks `shownGift` with results named by the service and with draws at fixed random numbers, so
 * that the weighted choice is predictable.
 */
import type { RoomGift } from '../giftRules';
import { shownGift } from './drawn';

const gift = (name: string, more: Partial<RoomGift> & { quantity?: number } = {}) =>
  ({ name, ...more }) as RoomGift;

it('shows the gift that was really given', () => {
  const [cat, dog] = [gift('cat', { quantity: 1 }), gift('dog', { quantity: 3 })];
  const egg = gift('egg', { isRandom: true, all: [cat, dog] });
  expect(shownGift(egg, 'dog')).toMatchObject({ name: 'dog', isRandom: true });
  // A result unknown to this app shows the sent gift.
  expect(shownGift(egg, 'whale').name).toBe('egg');

  const bag = gift('bag', { has_sub_gifts: true, all: [cat, dog] });
  // The quantities 1 and 3 make four equal parts: numbers below 0.25 fall to the cat, the others
  // to the dog.
  expect([0, 0.24, 0.26, 0.99].map((at) => shownGift(bag, 'bag', at).name)).toEqual([
    'cat',
    'cat',
    'dog',
    'dog',
  ]);
  const renamed = gift('a', { realTimeName: 'b', realTimeGiftName: 'Bee' });
  expect(shownGift(renamed, 'a')).toMatchObject({ name: 'b', gift_name: 'Bee' });
});
