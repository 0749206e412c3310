import { withInterest, withoutEmptyLines } from './introText';

it('adds interests while there is room, and joins lines', () => {
  expect(withInterest('Hi, ', 'tea')).toBe('Hi, tea, ');
  expect(withInterest('a'.repeat(294), 'tea')).toHaveLength(299);
  expect(withInterest('a'.repeat(295), 'tea')).toBeUndefined();
  expect(withInterest('a'.repeat(295), 'tea', true)).toHaveLength(300);
  expect(withInterest('a'.repeat(296), 'tea', true)).toBeUndefined();
  expect(withoutEmptyLines('one\r\n\r\ntwo\n\n\nthree')).toBe('one\ntwo\nthree');
});
