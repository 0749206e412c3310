import { readable } from './readable';

it.each([
  ['empty lines', `Hi${'\n'.repeat(1500)}there`, 'Hi\n\nthere'],
  ['lines that only look empty', 'Hi\n \u3164\n\u200b\n\r\n  there', 'Hi\n\n  there'],
  ['paragraphs', 'One\n\n- two\n- three\n\nFour', 'One\n\n- two\n- three\n\nFour'],
  [
    'piled marks',
    `Z${'\u0335\u0310\u0322'.repeat(40)}a`,
    `Z${'\u0335\u0310\u0322'.repeat(3).slice(0, 8)}a`,
  ],
  [
    'letters with marks of their own',
    'Việt שָׁלוֹם น้ำ क्षि မြွှေ့ာ 👩🏽‍❤️‍👨🏻',
    'Việt שָׁלוֹם น้ำ क्षि မြွှေ့ာ 👩🏽‍❤️‍👨🏻',
  ],
])('keeps %s from those around', (_, written, read) => {
  expect(readable(written)).toBe(read);
});
