/*
 * Checks which votes voteCounts accepts with five tickets: 2 and 3 use them up, 3 and 3 need six.
 */
import { voteCounts } from './voteCounts';

it.each<[(string | number)[], number[] | undefined]>([
  [
    ['2', '3'],
    [2, 3],
  ],
  [
    ['5', 0],
    [5, 0],
  ],
  [
    ['', '1'],
    [0, 1],
  ],
  [['', ''], undefined],
  [['10', '-5'], undefined],
  [['1.5', '1'], undefined],
  [['3', '3'], undefined],
])('reads the votes %j of five', (typed, counts) => {
  expect(voteCounts(typed, 5)).toEqual(counts);
});
