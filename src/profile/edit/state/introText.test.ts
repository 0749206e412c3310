/*
 * Checks how interests are appended within the greatest length, and how empty lines are dropped.
 */
import { withInterest, withoutEmptyLines } from './introText';

it('adds interests while there is room, and joins lines', () => {
  expect(withInterest('', 'tea')).toBe('tea, ');
  expect(withInterest('Hi, ', 'tea')).toBe('Hi, tea, ');
  expect(withInterest('Music', 'tea')).toBe('Music, tea, ');
  expect(withInterest('Hello!', 'tea')).toBe('Hello! tea, ');
  // 293 letters, a space and the five characters of "tea, " make 299. One letter more makes 300,
  // which only mayFill allows.
  expect(withInterest(`${'a'.repeat(293)} `, 'tea')).toHaveLength(299);
  expect(withInterest(`${'a'.repeat(294)} `, 'tea')).toBeUndefined();
  expect(withInterest(`${'a'.repeat(294)} `, 'tea', true)).toHaveLength(300);
  expect(withInterest(`${'a'.repeat(295)} `, 'tea', true)).toBeUndefined();
  expect(withoutEmptyLines('one\r\n\r\ntwo\n\n\nthree')).toBe('one\ntwo\nthree');
});
