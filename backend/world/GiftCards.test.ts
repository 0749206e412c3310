/** @jest-environment node */
import { World } from './World';

// The first exchange leaves 220 - 100 = 120 pearls, so a repeat that still names 220 is refused.
// The cinema card names the right 120 but costs 280.
it('gives one card for its pearls, however often the same page asks', () => {
  const { giftCards, members } = new World('http://localhost');
  const member = members.add({ name: '小偉', pearl: 220 });
  const given = giftCards.exchange(member, 'coffee', 220);
  expect(given?.code).toMatch(/^(\d{4} ?){3}$/);
  expect(giftCards.exchange(member, 'coffee', 220)).toBeUndefined();
  expect(giftCards.exchange(member, 'cinema', 120)).toBeUndefined();
  expect(giftCards.of(member)).toEqual([given]);
  expect(member.pearl).toBe(120);
});
