import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from './Icon';
import type { GlyphName } from './IconSelection';
import { Tappable } from './Tappable';

interface IconButtonProps {
  icon: GlyphName;
  /** Its name for screen readers. */
  label?: string;
  size?: number;
  color?: ColorValue;
  disabled?: boolean;
  /** For switches. */
  'aria-pressed'?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A button with a single icon, and with enough room for a finger. */
export const IconButton = ({ icon, label, size, color, style, ...press }: IconButtonProps) => (
  <Tappable {...press} aria-label={label} style={[styles.button, style]}>
    <Icon name={icon} size={size} color={color} />
  </Tappable>
);

const { radius, touch } = getTheme();

/** The touch area of small buttons. */
export const roundButton = {
  width: touch,
  height: touch,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: radius.round,
} as const;

const styles = StyleSheet.create({ button: roundButton });
