/*
 * Draws the back button, whose arrow is the corner of a turned square and points to the side where
 * reading starts.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { isRightToLeft } from '../lang';
import { Pressable } from '../pressable';
import { words } from '../words';

export function BackArrow({ color, onPress }: { color: ColorValue; onPress: () => void }) {
  // The start border lies on the left or right with the layout. Turning the top left corner by -45
  // degrees points it left; the top right one needs +45.
  const turn = { transform: [{ rotate: isRightToLeft() ? '45deg' : '-45deg' }] };
  return (
    <Pressable role="button" aria-label={words.back} onPress={onPress} style={styles.button}>
      <View style={[styles.arrow, { borderColor: color }, turn]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  /** Two sides of a rotated square. */
  arrow: {
    width: 12,
    height: 12,
    marginStart: 4,
    borderTopWidth: 2.2,
    borderStartWidth: 2.2,
    borderTopStartRadius: 1.5,
  },
});
