/*
 * Draws a row of small pictures, or nothing for an empty list.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { decorationPicture } from '@/ui/images';

/** Badges beside the member's name, as many as there is room for. */
export const WornBadges = ({ urls }: { urls: readonly string[] }) =>
  urls.length > 0 && (
    <View style={styles.badges}>
      {urls.map((url) => (
        <Image key={url} source={decorationPicture(url)} aria-hidden style={styles.badge} />
      ))}
    </View>
  );

/**
 * The row is one badge high, so badges that don't fit wrap below it and are cut off whole;
 * minWidth keeps room for one beside a long name.
 */
const SIDE = 20;
const styles = StyleSheet.create({
  badges: {
    flexShrink: 1,
    minWidth: SIDE,
    height: SIDE,
    overflow: 'hidden',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: getTheme().space.xs,
  },
  badge: { width: SIDE, height: SIDE },
});
