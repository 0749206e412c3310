/*
 * Pins the rounding to whole minutes and the step to hours at 60.
 */
import { talkingTime } from './talkingTime';

it.each([
  [45, '45m'],
  [60, '1h, 0m'],
  [119.7, '2h, 0m'],
  [125, '2h, 5m'],
])('writes %s minutes as %s', (minutes, text) => {
  expect(talkingTime(minutes)).toBe(text);
});
