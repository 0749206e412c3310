/*
 * Lays out a picture, a heading and a line of text one below the other, centred in whatever height
 * the parent leaves free, so that buttons can stand below.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Drawing } from '@/platform/drawing';
import type { Vector } from '@/platform/drawing/types';
import { textStyles } from '@/ui/textStyles';

interface KeyVisualProps {
  of: Vector;
  title: string;
  promise: string;
}

/** A game's title picture, before it begins. */
export const KeyVisual = ({ of, title, promise }: KeyVisualProps) => (
  <View style={styles.page}>
    <Drawing of={of} style={styles.picture} />
    <Text role="heading" style={[textStyles.display, styles.words]}>
      {title}
    </Text>
    <Text style={[textStyles.body, styles.words]}>{promise}</Text>
  </View>
);

const { space } = getTheme();
/**
 * Only the picture may shrink: on a low screen it gives up some of its 360, and the words keep
 * their height.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: space.s, padding: space.xxl, paddingTop: 0 },
  picture: { flexShrink: 1, height: 360, marginBottom: space.s },
  words: { textAlign: 'center' },
});
