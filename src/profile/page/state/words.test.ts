import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { distanceText, thousandToK, wordsOf } from './words';

const user = (fields: object) => Object.assign(new User(), fields);
beforeAll(() => loadStrings('en'));

it('cuts large counts, and never rounds them up', () => {
  const counts = [undefined, 9999, 10_000, 12_399, 99_999, 1_234_567];
  expect(counts.map(thousandToK)).toEqual(['0', '9999', '10.0k', '12.3k', '99.9k', '1234.5k']);
});

it('tells distances in the units of the country', () => {
  session.countryCode = 'TW';
  expect(distanceText(user({ distance: 12.6 }))).toBe('13km');
  session.countryCode = 'US';
  expect(distanceText(user({ distance: 12.6 }))).toBe('8mi.');
  expect(distanceText(user({ distance: 0 }))).toBe('Failed to detect location');
});

it('says an introduction once that is the only interest', () => {
  const interests = [{ title: 'Tea' }, { title: 'Trains' }];
  expect(wordsOf(user({ intro: 'Hello', interests }))).toEqual(['Hello', 'Tea, Trains']);
  expect(wordsOf(user({ intro: 'Hello', interests: [{ title: 'Hello' }] }))).toEqual(['Hello']);
  expect(wordsOf(user({ interests: [{ title: '' }] }))).toEqual([]);
});
