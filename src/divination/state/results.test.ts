/*
 * Draws readings and appraisals 200 times for each case and checks what must hold in every draw.
 * The fixed parts, such as gender, card and kind, have to come out the same each time, while the
 * numbers only have to stay within their bounds.
 */
import { appraise } from './appraisal';
import { readCards } from './reading';

const repeated = <T>(make: () => T) => Array.from({ length: 200 }, make);

it.each([
  ['a man who looks for women', true, 2, 'male', 'female'],
  ['a man who looks for men', true, 1, 'male', 'male'],
  ['a woman who looks for women', false, 2, 'female', 'female'],
  ['a woman who looks for everybody', false, 3, 'female', 'male'],
  ['a man who has not said', true, undefined, 'male', 'female'],
  ['somebody who has said nothing', undefined, undefined, 'female', 'male'],
])('draws %s', (_, gender, orientation, own, mate) => {
  // An orientation of 3 or none has no entry in `wanted`, so the mate falls back to the opposite
  // of the member's own figure. A gender of undefined is falsy and draws the female figure.
  for (const reading of repeated(() => readCards(4, { gender, orientation }))) {
    expect(reading).toMatchObject({ card: 4, own: { gender: own }, mate: { gender: mate } });
    for (const { number } of [reading.own, reading.mate]) {
      expect(number).toBeGreaterThanOrEqual(1);
      expect(number).toBeLessThanOrEqual(10);
    }
  }
});

it.each([
  [
    [1, 1, 1, 1, 1],
    0,
    [
      [100, 100],
      [100, 100],
      [100, 100],
    ],
    [0, 8],
  ],
  [
    [2, 1, 2, 1, 1],
    2,
    [
      [90, 99],
      [0, 3],
      [50, 80],
    ],
    [20, 28],
  ],
  [
    [3, 3, 3, 3, 2],
    9,
    [
      [80, 99],
      [0, 10],
      [70, 90],
    ],
    [90, 98],
  ],
  [
    [3, 3, 3, 3, 3],
    10,
    [
      [100, 100],
      [100, 100],
      [100, 100],
    ],
    [100, 100],
  ],
])('finds the cat for %j', (answers, kind, ranges, [least = 0, most = 0]) => {
  const all = repeated(() => appraise(answers));
  expect(all.every((one) => one.kind === kind)).toBe(true);
  // Both bounds are allowed, and a missing value fails, so a heart that is absent cannot pass
  // unnoticed.
  const within = (value: number | undefined, low = 0, high = 0) =>
    value !== undefined && value >= low && value <= high;
  for (const { hearts, likeness } of all) {
    expect(within(likeness, least, most)).toBe(true);
    expect(ranges.every(([low, high], i) => within(hearts[i], low, high))).toBe(true);
  }
});
