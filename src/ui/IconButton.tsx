import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from './Icon';
import type { GlyphName } from './IconSelection';
import { Tappable } from './Tappable';

interface IconButtonProps {
  icon: GlyphName;
  /** What it does, for those who don't see it. */
  label?: string;
  size?: number;
  color?: ColorValue;
  disabled?: boolean;
  /** For one that switches something on and off. */
  'aria-pressed'?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A single glyph that can be pressed, with room for a finger around it. */
export const IconButton = ({ icon, label, size, color, style, ...press }: IconButtonProps) => (
  <Tappable {...press} aria-label={label} style={[styles.button, style]}>
    <Icon name={icon} size={size} color={color} />
  </Tappable>
);

const { radius, touch } = getTheme();

/** Room for a finger around whatever small thing is pressed. */
export const roundButton = {
  width: touch,
  height: touch,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: radius.round,
} as const;

const styles = StyleSheet.create({ button: roundButton });
