/*
 * Puts a short text into a dark rounded box through StatusText. The caller's style comes last in
 * the list and wins over the box's own; Stage uses that to place the note above the foot.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { StatusText } from '@/platform/spoken';
import { textStyles } from '@/ui/textStyles';

/** A few words, shown for a moment. */
export const Note = ({ text, style }: { text: string; style?: StyleProp<TextStyle> }) => (
  <StatusText style={[textStyles.small, styles.note, style]}>{text}</StatusText>
);

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  note: {
    alignSelf: 'center',
    paddingVertical: space.m,
    paddingHorizontal: space.l,
    borderRadius: radius.m,
    backgroundColor: 'rgba(0,0,0,0.72)',
    color: 'white',
    fontWeight: '700',
    textAlign: 'center',
  },
});
