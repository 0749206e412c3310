/*
 * Checks the chosen level between thresholds, past the last one, without an amount and below the
 * first.
 */
import { eventLevel } from './eventLevel';

const event = {
  title: 'Spring',
  currentEventName: 'spring',
  levelName: ['Seed', 'Bud', 'Flower'],
  images: ['1.png', '2.png', '3.png'],
};

// An amount equal to a threshold has reached it. Past the last one, the next name repeats the
// current.
it.each([
  [[0, 1000, 5000], 1000, ['Bud', 'Flower', 5000, '2.png']],
  [[0, 1000, 5000], 6000, ['Flower', 'Flower', undefined, '3.png']],
  [[0, 1000, 5000], undefined, ['Seed', 'Bud', 1000, '1.png']],
  // Even the first level may have a threshold.
  [[100, 1000, 5000], 50, ['Seed', 'Bud', 1000, '1.png']],
])('of the levels at %j, %s catnip reach %j', (thresholds, catnip, expected) => {
  const level = eventLevel({ ...event, thresholds }, catnip);
  const { levelName, nextLevelName, nextThresholds, image } = level;
  expect([levelName, nextLevelName, nextThresholds, image]).toEqual(expected);
});
