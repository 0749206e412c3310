/*
 * Checks that repeated stamps are refused until they are forgotten.
 */
import { createMemory } from './createMemory';

it('takes a message that comes over two channels once', () => {
  const isNew = createMemory();
  expect(['a', 'a', undefined, undefined].map(isNew)).toEqual([true, false, true, true]);
  // These 1,000 newer stamps push 'a' out.
  for (let i = 0; i < 1_000; i += 1) isNew(String(i));
  expect(isNew('a')).toBe(true);
});
