/*
 * Draws one pressable row of text with a hairline below it, used for the gallery's lists. Its
 * height is a minimum taken from theme.touch, so larger text can still make it grow.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Pressable } from '@/platform/pressable';
import { textStyles } from '@/ui/textStyles';

export function GalleryButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress} style={styles.button}>
      <Text style={textStyles.body}>{text}</Text>
    </Pressable>
  );
}

const theme = getTheme();
const styles = StyleSheet.create({
  button: {
    minHeight: theme.touch,
    justifyContent: 'center',
    paddingHorizontal: theme.space.l,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme.surface.line,
  },
});
