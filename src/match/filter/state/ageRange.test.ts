/*
 * Checks that the moved end gives way when ages come too close: 30 to 33 becomes 30 to 35.
 */
import { ageRange } from './ageRange';

it.each([
  ['a wide change', [18, 55], [20, 55], [20, 55]],
  ['the oldest comes close', [30, 40], [30, 33], [30, 35]],
  ['the youngest comes close', [30, 40], [38, 40], [35, 40]],
] as const)('keeps five years apart: %s', (_, range, moved, result) => {
  expect(ageRange(range, moved)).toEqual(result);
});
