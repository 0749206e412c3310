/*
 * Draws a card with a text and, when the opener passes `close`, a button that calls it. Without
 * `close` the card has no button of its own, as with the notices of the gallery's Navigation page.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { ScreenProps } from '@/platform/navigator/types';
import { GalleryButton } from './GalleryButton';

export default function GalleryDialog({ text, close }: ScreenProps<'views.GalleryDialog'>) {
  return (
    <View style={styles.card}>
      <Text style={styles.text}>{text}</Text>
      {close && <GalleryButton text="Close" onPress={close} />}
    </View>
  );
}

const theme = getTheme();
const styles = StyleSheet.create({
  card: {
    margin: theme.space.m,
    padding: theme.space.l,
    borderRadius: theme.radius.l,
    backgroundColor: theme.surface.high,
  },
  text: { color: theme.text.strong, fontSize: theme.type.body },
});
