/*
 * Pins down how counts are shortened, and how an introduction and interests become lines without
 * repeats or blanks.
 */
import { User } from '@/models/User';
import { thousandToK, wordsOf } from './words';

const user = (fields: object) => Object.assign(new User(), fields);

it('cuts large counts, and never rounds them up', () => {
  // 9999 and 10_000 stand on either side of the limit for the short form; 99_999 would become
  // 100.0k if it were rounded to the nearest.
  const counts = [undefined, 9999, 10_000, 12_399, 99_999, 1_234_567];
  expect(counts.map(thousandToK)).toEqual(['0', '9999', '10.0k', '12.3k', '99.9k', '1234.5k']);
});

it('says an introduction once that is the only interest', () => {
  const interests = [{ title: 'Tea' }, { title: 'Trains' }];
  expect(wordsOf(user({ intro: 'Hello', interests }))).toEqual(['Hello', 'Tea, Trains']);
  expect(wordsOf(user({ intro: 'Hello', interests: [{ title: 'Hello' }] }))).toEqual(['Hello']);
  expect(wordsOf(user({ interests: [{ title: '' }] }))).toEqual([]);
});
