/*
 * Draws an image, an icon and a text, each optional, in a pressable row on a horizontal gradient.
 * The gradient is only the ground, and the `Tappable` in it takes the presses and carries the
 * spoken name. Colours from a caller pass through `allUnderWhite`, because the text and the icon
 * are white unless their styles say otherwise.
 */
import { LinearGradient } from 'expo-linear-gradient';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { allUnderWhite } from '@/core/contrast';
import { getTheme } from '@/core/Theme';
import { Icon } from './Icon';
import type { GlyphName } from './IconSelection';
import { Tappable } from './Tappable';
import { textStyles } from './textStyles';

/** At least two. */
export type GradientColors = readonly [string, string, ...string[]];

/**
 * Recognised below by identity, not by content: a separate array with equal colours is treated as
 * a caller's own. The three fixed stops apply to this gradient, so it needs three colours.
 */
const usual: GradientColors = getTheme().button.onward.ground;

interface LinearGradientButtonProps {
  colors?: GradientColors;
  backgroundStyle?: StyleProp<ViewStyle>;
  action?: () => void;
  disabled?: boolean;
  image?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  icon?: GlyphName;
  iconStyle?: StyleProp<TextStyle>;
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /** The name for screen readers when there is no text. */
  label?: string;
}

/** Leads on within a page: to the next question or to an offer. */
export function LinearGradientButton({
  colors = usual,
  backgroundStyle,
  action,
  disabled = false,
  image,
  imageStyle,
  icon,
  iconStyle,
  text,
  textStyle,
  label = text,
}: LinearGradientButtonProps) {
  // A button without an action is off as well, even if `disabled` is false.
  const isOff = disabled || !action;
  // The gradient ends beyond the right edge, which lies at 1 / 1.46, about 0.68 of the way. The
  // usual second colour is therefore reached right at the edge, and the third, at 0.91, falls
  // outside the button. With two colours from a caller, the edge shows about 68% of the way to the
  // second.
  return (
    <LinearGradient
      colors={colors === usual ? usual : allUnderWhite(colors)}
      locations={colors === usual ? [0, 0.68, 0.91] : undefined}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1.46, y: 0.5 }}
      style={[styles.ground, backgroundStyle]}
    >
      <Tappable
        aria-label={label}
        aria-disabled={isOff}
        disabled={isOff}
        onPress={action}
        style={styles.content}
      >
        {image && <Image source={image} style={imageStyle} />}
        {icon && <Icon name={icon} style={iconStyle} />}
        {text && <Text style={[textStyles.strong, styles.text, textStyle]}>{text}</Text>}
      </Tappable>
    </LinearGradient>
  );
}

const { space, radius } = getTheme();
/**
 * The text may shrink, so a long one wraps beside the icon, and the minimum height lets the button
 * grow with it.
 */
const styles = StyleSheet.create({
  ground: { borderRadius: radius.xl },
  content: {
    minHeight: 48,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.xl,
  },
  text: { flexShrink: 1, color: 'white', textAlign: 'center' },
});
