/*
 * Pins the wording of `streamTime`: spare seconds are dropped, and 3725 seconds become one hour
 * and two minutes.
 */
import { loadStrings } from '@/i18n/Strings';
import { streamTime } from './LiveSummaryView';

beforeAll(() => loadStrings('en'));

it.each([
  [59, '00min'],
  [300, '05min'],
  [3725, '1hr02min'],
  [7322, '2hr02min'],
])('writes how long a stream was: %i seconds', (seconds, text) => {
  expect(streamTime(seconds)).toBe(text);
});
