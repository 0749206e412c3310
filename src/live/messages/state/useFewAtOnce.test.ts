/*
 * Checks towards as a plain function, without React: numbered keys stand for chat lines, and each
 * result is fed in again until nothing is left to add.
 */
import { towards } from './useFewAtOnce';

const lines = (...keys: number[]) =>
  keys.map((key) => ({ key: String(key), type: 'message' as const }));
const keysOf = (all: ReturnType<typeof towards>) => all.map(({ key }) => Number(key));

it('comes to many new lines in small steps, the oldest first, and to few at once', () => {
  const wanted = lines(7, 8, 9, 10, 11);
  let drawn: ReturnType<typeof towards> = lines(1, 2, 3, 4, 5);
  const steps: number[][] = [];
  // Compares by identity: towards returns the wanted array itself once at most two new lines are
  // left, which ends the loop.
  while (drawn !== wanted) {
    drawn = towards(drawn, wanted);
    steps.push(keysOf(drawn));
  }
  expect(steps).toEqual([
    [3, 4, 5, 7, 8],
    [5, 7, 8, 9, 10],
    [7, 8, 9, 10, 11],
  ]);
  // Earlier lines are inserted above, without a limit.
  expect(keysOf(towards(lines(6, 7), lines(1, 2, 3, 4, 5, 6, 7)))).toEqual([1, 2, 3, 4, 5, 6, 7]);
  expect(keysOf(towards(lines(5, 6), lines(2, 3, 4, 5, 6, 7, 8, 9)))).toEqual([5, 6, 7, 8]);
  // Removed lines go at once.
  expect(keysOf(towards(lines(1, 2, 3), lines(1, 3)))).toEqual([1, 3]);
});
