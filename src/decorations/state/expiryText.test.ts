/*
 * Checks both outcomes of expiryText, a dated text and the one for no end, against the English
 * strings.
 */
import { loadStrings } from '@/i18n/Strings';
import { expiryText } from './expiryText';

beforeAll(() => loadStrings('en'));

it('tells when a decoration ends, also one that has passed', () => {
  expect(expiryText('2020-03-05T04:07:09')).toBe('Expires at Mar 5, 2020, 4:07 AM');
  const never = 'Indefinite period';
  expect(['2999-01-01', undefined, 'soon'].map(expiryText)).toEqual([never, never, never]);
});
