/*
 * Checks that April, month 3 counted from 0, gets its Gregorian name in Persian, not one from the
 * Persian calendar.
 */
import { dateLists } from './dateLists';

it('names the months that it counts, also where another calendar is usual', () => {
  const { content } = dateLists({
    value: new Date(1999, 3, 7),
    minimum: new Date(1927, 0, 1),
    maximum: new Date(2009, 0, 1),
    locale: 'fa',
  });
  const [, month] = content.querySelectorAll('select');
  expect(month?.selectedOptions[0]?.text).toBe('آوریل');
});
