/*
 * Folds four gifts from two senders, starting without totals, and checks the sums and the ranking.
 */
import { addGift } from './addGift';
import type { GiftInfo } from './RoomNode';

it('adds up what everybody has given, and to whom', () => {
  const give = (id: number, coin: number, category: string) => ({
    gift: { name: 'rose', coin, category },
    user: { id },
    receiveUser: { id: 1, name: 'Ann' },
  });
  // The gift of 0 coins leaves the count at 3, and 10 + 20 puts member 7 before member 1.
  const gifts = [give(7, 10, 'a'), give(1, 15, 'a'), give(7, 20, 'b'), give(7, 0, 'b')];
  expect(gifts.reduce(addGift, null as GiftInfo | null)).toEqual({
    catnip_earned: 45,
    count: 3,
    gift_receivers: { 1: { id: 1, name: 'Ann', count: 45 } },
    ranking: [
      { user: { id: 7 }, catnip_sent: 30, a: 10, b: 20 },
      { user: { id: 1 }, catnip_sent: 15, a: 15 },
    ],
  });
});
