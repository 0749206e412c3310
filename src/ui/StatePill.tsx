import { StyleSheet, Text, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from './Tappable';
import { textStyles } from './textStyles';

interface StatePillProps {
  text: string;
  /** Already done: the pill is less prominent. */
  isOn: boolean;
  /** Without it the pill can't be pressed. */
  onPress?: () => void;
  style?: ViewStyle;
}

/** An action on a member, or its result. Readable on top of a picture, too. */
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
