import { cutSpans, fittingLength } from './cutText';

const FAMILY = '👨‍👩‍👧';

it.each<[string[], string | undefined]>([
  [['one\n', 'two\n', 'three'], undefined],
  [['one ', 'two ', 'ten signs ', 'more'], 'one two ten signs'],
  [['one ', 'two ', 'the end of a paragraph\n', 'more'], 'one two the end of a paragraph'],
  [['one ', 'two ', 'a line of several words ', 'more'], 'one two a line of'],
  [['one ', 'two ', 'the end. Several words ', 'more'], 'one two the end'],
  [['今天', '在捷運上', '坐我旁邊的奶奶問我在聽什麼歌', '我把'], '今天在捷運上坐我旁邊的奶奶'],
  [['', '', FAMILY.repeat(12), 'more'], FAMILY.repeat(5)],
])('leaves room for a marker behind the third line of %j', (lines, cut) => {
  const text = lines.join('');
  const length = fittingLength(lines);
  expect(length && text.slice(0, length)).toBe(cut);
});

it('cuts a text within its pieces', () => {
  const spans = [{ text: 'one ', isStrong: true }, { text: 'two' }, { text: 'three' }];
  expect(cutSpans(spans, 6)).toEqual([{ text: 'one ', isStrong: true }, { text: 'tw' }]);
});
