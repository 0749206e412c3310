/*
 * Tests the grid's layout with rooms written as letters, so that a whole grid reads as one short
 * string.
 */
import { User } from '@/models/User';
import { linesOf } from './lines';

/** Capitals are pinned rooms, "!" marks the one above all. */
const rooms = (text: string) =>
  [...text.matchAll(/(\w)(!?)/g)].map(([, id = '', above]) =>
    Object.assign(new User(), {
      id,
      isPinned: id < 'a',
      isSuperPinStreamer: Boolean(above),
    }),
  );
/**
 * Spaces part the lines, "!" marks a wide one and "-" the banners.
 */
const drawn = (text: string, how = {}) =>
  linesOf(rooms(text), how)
    .map(({ members, isWide, isBanners }) =>
      isBanners ? '-' : members.map(({ id }) => id).join('') + (isWide ? '!' : ''),
    )
    .join(' ');

it('puts members side by side', () => {
  expect(drawn('abcde')).toBe('ab cd e');
  expect(drawn('')).toBe('');
});

// In "ABcdefgh" the pinned A and B fill a line, c to f form the belt, and the banners come before
// g and h. With "ab" the belt is all there is, so the banners end the grid.
it.each([
  ['two pinned rooms', 'ABcde', false, 'AB cd e'],
  ['one, beside the first of the others', 'Abcd', false, 'Ab cd'],
  ['one above all', 'A!bcd', false, 'A! bc d'],
  ['banners after four rooms', 'ABcdefgh', true, 'AB cd ef - gh'],
  ['banners after fewer', 'ab', true, 'ab -'],
  ['no banners without rooms', '', true, ''],
])('lays out live rooms: %s', (_, text, hasBelt, lines) => {
  expect(drawn(text, { isRooms: true, hasBelt })).toBe(lines);
});
