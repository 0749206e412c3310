import { StyleSheet, View } from 'react-native';
import { ember } from '@/ui/light';

/** The glow in the middle of a panel without faces. */
export const Ember = () => <View aria-hidden style={[styles.light, ember]} />;

const SIZE = 620;
const styles = StyleSheet.create({
  light: {
    position: 'absolute',
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    opacity: 0.5,
    pointerEvents: 'none',
  },
});
