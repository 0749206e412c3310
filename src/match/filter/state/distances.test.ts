/*
 * Checks step and text together: 55 km falls back to the 50 km step, 0 and 10,000 share the last
 * one, and miles are rounded.
 */
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';

beforeAll(() => loadStrings('en'));

it.each([
  [0, 'TW', 'No limits'],
  [5, 'TW', '10 km'],
  [55, 'TW', '50 km'],
  [999, 'TW', '900 km'],
  [10_000, 'TW', 'No limits'],
  [10, 'US', '6 mi.'],
  [9_000, 'US', '5592 mi.'],
])('says %s km to a member in %s as %s', async (kilometres, country, text) => {
  const { distanceText, stepOf } = await import('./distances');
  session.countryCode = country;
  expect(distanceText(stepOf(kilometres))).toBe(text);
});
