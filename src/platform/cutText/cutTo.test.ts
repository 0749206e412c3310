/*
 * Checks the cut at a width of ten: nine full-width signs leave exactly enough room for the
 * ellipsis.
 */
import { cutTo } from './cutTo';

it.each([
  ['Noah', 'Noah'],
  ['Ann Lee', 'Ann\u00a0Lee'],
  ['Maximiliane Alexandra von Hohenstein', 'Maximiliane\u00a0Ale…'],
  ['WWWWWWWWWWWWWWWW', 'WWWWWWWWW…'],
  ['亞歷山德拉伊麗莎白陳美麗小姐', '亞歷山德拉伊麗莎白…'],
  ['😀'.repeat(12), `${'😀'.repeat(9)}…`],
])('shows of %s what fits into ten sizes of the font: %s', (name, shown) => {
  expect(cutTo(name, 10)).toBe(shown);
});
