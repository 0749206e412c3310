/*
 * Checks which text styles gain a line height.
 */
import { StyleSheet } from 'react-native';
import { withLineHeight } from './withLineHeight';

// 11 is above the limit of 10, so it gets 11 + 8 = 19.
it.each([
  [{ fontSize: 11 }, 19],
  [{ fontSize: 10 }, undefined],
  [{ fontSize: 16, lineHeight: 20 }, 20],
  [[{ fontSize: 16 }], undefined],
  [undefined, undefined],
])('gives a text of style %j lines of %s', (style, lineHeight) => {
  expect(StyleSheet.flatten(withLineHeight(style))?.lineHeight).toBe(lineHeight);
});
