/*
 * Renders small tappable text with a minimum height taken from the theme's touch size, and calls
 * onPress without passing on the press event, so callbacks with optional parameters receive
 * nothing unexpected.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/** A quiet way on. */
export const TextLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Tappable aria-label={text} onPress={() => onPress()} style={styles.link}>
    <Text style={[textStyles.small, styles.text]}>{text}</Text>
  </Tappable>
);

const { space, touch, text } = getTheme();
const styles = StyleSheet.create({
  link: {
    minHeight: touch,
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.s,
  },
  text: { color: text.normal, fontWeight: '600' },
});
