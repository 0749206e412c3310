/*
 * Checks distances, grouped digits and masked names as they read in English. Each distance case
 * sets the session's country first, since the unit is chosen at the call.
 */
import { loadStrings } from '@/i18n/Strings';
import { session } from './session/state';
import { anonymous, commafy, distanceDisplay2, distanceText } from './wording';

beforeAll(() => loadStrings('en'));

it.each([
  ['TW', 999, '999 m'],
  ['TW', 1000, '1.0 km'],
  ['TW', 1250, '1.3 km'],
  ['US', 1609, '0 mi.'],
  ['US', 3300, '2 mi.'],
])('in %s %d metres read %s', (country, metres, text) => {
  // 1609 m are 0.9998 miles, which are cut to 0.
  session.countryCode = country;
  expect(distanceDisplay2(metres)).toBe(text);
});

it.each([
  ['TW', 12.6, '12km'],
  ['US', 12.6, '7mi.'],
  ['US', 1, '1mi.'],
  ['US', 0, 'Failed to detect location'],
])('in %s %d kilometres are said to be %s', (country, km, text) => {
  // 12.6 km are 7.83 miles, cut to 7; 1 km is 0.62 miles, raised to 1.
  session.countryCode = country;
  expect(distanceText(km)).toBe(text);
});

it('groups digits and hides names', () => {
  expect([999, 1_234_567, '1234.5678'].map(commafy)).toEqual(['999', '1,234,567', '1,234.5,678']);
  expect([anonymous('*', 'Ellen'), anonymous('*', ''), anonymous('*')]).toEqual(['*****', '', '']);
});
