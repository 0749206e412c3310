import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';

const { type, text } = getTheme();

/** The app's ways of writing, for `Text`: `<Text style={textStyles.title}>`. */
export const textStyles = StyleSheet.create({
  display: { fontSize: type.display, lineHeight: 36, fontWeight: '800', color: text.strong },
  large: { fontSize: type.large, lineHeight: 30, fontWeight: '800', color: text.strong },
  title: { fontSize: type.title, lineHeight: 26, fontWeight: '700', color: text.strong },
  strong: { fontSize: type.body, lineHeight: 24, fontWeight: '600', color: text.strong },
  body: { fontSize: type.body, lineHeight: 24, color: text.normal },
  small: { fontSize: type.small, lineHeight: 20, color: text.quiet },
  caption: { fontSize: type.caption, lineHeight: 16, color: text.quiet },
});
