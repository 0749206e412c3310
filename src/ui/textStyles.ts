import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { lineStart } from '@/platform/lang';

const { type, text } = getTheme();
/** English texts that replace missing Arabic ones start on the same side. */
const textAlign = lineStart();

/** Centred text in lines of similar length: otherwise browsers may leave a single word in the last one. */
export const centred = { textAlign: 'center', ...({ textWrap: 'balance' } as object) } as const;

/** The app's text styles: `<Text style={textStyles.title}>`. */
export const textStyles = StyleSheet.create({
  display: {
    fontSize: type.display,
    lineHeight: 36,
    fontWeight: '800',
    color: text.strong,
    textAlign,
  },
  large: { fontSize: type.large, lineHeight: 30, fontWeight: '800', color: text.strong, textAlign },
  title: { fontSize: type.title, lineHeight: 26, fontWeight: '700', color: text.strong, textAlign },
  strong: { fontSize: type.body, lineHeight: 24, fontWeight: '600', color: text.strong, textAlign },
  body: { fontSize: type.body, lineHeight: 24, color: text.normal, textAlign },
  small: { fontSize: type.small, lineHeight: 20, color: text.quiet, textAlign },
  caption: { fontSize: type.caption, lineHeight: 16, color: text.quiet, textAlign },
});
