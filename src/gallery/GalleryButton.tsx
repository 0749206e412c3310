import { Pressable, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';

export function GalleryButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress} style={styles.button}>
      <Text style={styles.text}>{text}</Text>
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
  text: { color: theme.text.normal, fontSize: theme.type.body },
});
