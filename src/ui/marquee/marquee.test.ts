/*
 * Checks the three offsets of a 300 point line in a 100 point place, for both text directions in
 * both reading directions.
 */
import { runningWay } from './runningWay';

it.each([
  ['ltr', '🎉 Mina sings', 100, 0, -300],
  ['ltr', '★ مرحبا Mina', -300, -200, 100],
  ['rtl', 'Mina مرحبا', 300, 200, -100],
  ['rtl', 'مرحبا', -100, 0, 300],
])('runs first word first where one reads %s: %s', (dir, text, from, beginning, to) => {
  document.documentElement.dir = dir;
  expect(runningWay(text, 100, 300)).toEqual({ from, beginning, to });
  document.documentElement.dir = '';
});
