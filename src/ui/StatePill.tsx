import { StyleSheet, Text, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from './Tappable';
import { textStyles } from './textStyles';

interface StatePillProps {
  text: string;
  /** It is done: the pill invites no longer. */
  isOn: boolean;
  /** Without it nothing can be changed here. */
  onPress?: () => void;
  style?: ViewStyle;
}

/** One thing to do about somebody, or that it is done. It can be read on top of a picture, too. */
export const StatePill = ({ text, isOn, onPress, style }: StatePillProps) => (
  <Tappable aria-pressed={isOn} disabled={!onPress} onPress={onPress} style={[styles.place, style]}>
    <Text style={[textStyles.small, styles.pill, !isOn && styles.inviting]}>{text}</Text>
  </Tappable>
);

const { space, radius, touch, surface, olNight } = getTheme();
const styles = StyleSheet.create({
  place: { height: touch, justifyContent: 'center' },
  pill: {
    paddingHorizontal: space.l,
    paddingVertical: 6,
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: surface.high,
    fontWeight: '600',
    color: 'white',
  },
  inviting: { backgroundColor: 'white', color: olNight },
});
