/*
 * Lays a 360 high glow, fading from the given colour into the ground colour, over the top of its
 * parent; it takes no room in the layout and lets touches through.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { gradientGround } from '@/ui/gradientGround';

/** A gradient from the product's colour. */
export const TierLight = ({ colour }: { colour: string }) => (
  <View
    style={[
      styles.light,
      gradientGround(`linear-gradient(${colour}, ${getTheme().surface.ground})`),
    ]}
  />
);

const styles = StyleSheet.create({
  light: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: 360,
    opacity: 0.45,
    pointerEvents: 'none',
  },
});
