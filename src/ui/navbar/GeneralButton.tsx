/*
 * Draws a bar button from a text, an icon or both, as its screen describes them. The text also
 * names the button for screen readers unless `label` is given, so a button with just an icon needs
 * `label`.
 */
import type { ColorValue, StyleProp, TextStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '../Icon';
import type { GlyphName } from '../IconSelection';
import { BarButton, BarText } from './BarButton';

export interface GeneralButtonProps {
  buttonText?: string;
  buttonTextStyle?: StyleProp<TextStyle>;
  /**
   * Spread after the default size, so a `size` given here replaces the 14.
   */
  icon?: { name: GlyphName; style?: StyleProp<TextStyle>; color?: ColorValue; size?: number };
  onPress?: () => void;
  /** The name for screen readers when there is no text. */
  label?: string;
}

/** A button made by its screen. */
export default function GeneralButton({
  buttonText,
  buttonTextStyle,
  icon,
  onPress,
  label = buttonText ?? '',
}: GeneralButtonProps) {
  return (
    <BarButton label={label} onPress={onPress}>
      {buttonText && (
        <BarText style={[{ color: getTheme().olBlue, fontWeight: 'bold' }, buttonTextStyle]}>
          {buttonText}
        </BarText>
      )}
      {icon && <Icon size={14} {...icon} />}
    </BarButton>
  );
}
