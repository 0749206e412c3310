import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';

interface GiftProgressBarProps {
  /** From 0 to 1. */
  share: number;
  colors: readonly [string, string];
  /** From this share on it glows, as the next level is near. */
  nearAt: number;
  text?: string;
}

/** The progress to the next level of a gift or the member. */
export const GiftProgressBar = ({ share, colors, nearAt, text }: GiftProgressBarProps) => (
  <View style={[styles.track, text !== undefined && styles.written]}>
    <LinearGradient
      colors={share >= nearAt ? [olRed, olRed] : colors}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={[styles.part, { width: `${Math.min(1, Math.max(0, share)) * 100}%` }]}
    />
    {text !== undefined && <Text style={[textStyles.caption, styles.text]}>{text}</Text>}
  </View>
);

const { olRed, radius, surface } = getTheme();
const styles = StyleSheet.create({
  track: {
    alignSelf: 'stretch',
    height: 6,
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  written: { height: 16 },
  part: { position: 'absolute', start: 0, top: 0, bottom: 0 },
  text: { textAlign: 'center', fontWeight: '700', color: 'white' },
});
