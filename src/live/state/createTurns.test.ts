/*
 * Checks the order, the timing and the dropping of turns with fake timers. The entries are chosen
 * so that they state their own length or rank.
 */
import { Lifetime } from '@/core/Lifetime';
import { createTurns } from './createTurns';

beforeEach(() => jest.useFakeTimers());

it('shows one after the other, and nothing old after a long sleep', () => {
  const life = new Lifetime();
  const turns = createTurns<number>(life, (ms) => ms);
  const shown = () => turns.get()?.entry;
  // The first 100 shows at once, and the other two wait. The equal entries can be told apart only
  // by their `number`.
  for (const ms of [100, 100, 300]) turns.add(ms);
  const first = turns.get()?.number;
  jest.advanceTimersByTime(100);
  expect([shown(), turns.get()?.number !== first]).toEqual([100, true]);
  jest.advanceTimersByTime(100);
  expect(shown()).toBe(300);

  turns.add(400);
  // Browsers hardly run the timers of hidden pages.
  const asleep = performance.now() + 100_000;
  // The 400 has now waited 100 seconds, more than the 60 allowed, so it is dropped when the 300
  // ends.
  jest.spyOn(performance, 'now').mockReturnValue(asleep);
  jest.advanceTimersByTime(300);
  expect(shown()).toBeUndefined();
  turns.add(500);
  expect(shown()).toBe(500);
  // Closing the lifetime stops its timers, so the 500 stays.
  life.close();
  jest.advanceTimersByTime(1_000);
  expect(shown()).toBe(500);
});

it('goes on with the others when some are dropped', () => {
  const life = new Lifetime();
  const turns = createTurns<string>(life, () => 100);
  for (const word of ['a1', 'b1', 'a2', 'b2']) turns.add(word);
  // 'a1' is showing and is dropped too, so 'b1' follows at once.
  turns.keepOnly((word) => word.startsWith('b'));
  const first = turns.get()?.entry;
  jest.advanceTimersByTime(100);
  expect([first, turns.get()?.entry]).toEqual(['b1', 'b2']);
  life.close();
});

it('lets those of a lower rank go first', () => {
  const life = new Lifetime();
  const turns = createTurns<string>(
    life,
    () => 100,
    (word) => word.length,
  );
  for (const word of ['first', 'long', 'brief', 'one', 'two']) turns.add(word);
  const seen = Array.from({ length: 5 }, () => {
    const word = turns.get()?.entry;
    jest.advanceTimersByTime(100);
    return word;
  });
  // 'first' met an empty queue and showed at once. The others go by length, and 'one' stays before
  // 'two' as it came earlier.
  expect(seen).toEqual(['first', 'one', 'two', 'long', 'brief']);
  life.close();
});
