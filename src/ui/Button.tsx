/*
 * Draws the app's standard button in one of four tones. The tone picks both the background and the
 * colour of the content, and `style` and `textStyle` can override them. While busy or disabled it
 * takes no presses, but only a disabled button fades.
 */
import { StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from './Icon';
import type { GlyphName } from './IconSelection';
import { Spinner } from './Spinner';
import { Tappable } from './Tappable';
import { textStyles } from './textStyles';

/**
 * `primary` is the main button, at most one on a screen; `quiet` is for the others, `danger` for what can't be undone,
 * and `plain` is only text.
 */
export type ButtonTone = 'primary' | 'quiet' | 'danger' | 'plain';

interface ButtonProps {
  text: string;
  onPress?: () => void;
  tone?: ButtonTone;
  icon?: GlyphName;
  /** Shows a spinner in place of the text, and ignores presses. */
  busy?: boolean;
  disabled?: boolean;
  style?: ViewStyle;
  /**
   * A colour given here is also used for the icon and the spinner.
   */
  textStyle?: TextStyle;
}

export function Button({
  text,
  onPress,
  tone = 'primary',
  icon,
  busy = false,
  disabled = false,
  style,
  textStyle,
}: ButtonProps) {
  const color = textStyle?.color ?? colors[tone];
  // While busy, the text is made invisible instead of being removed, so the button keeps its size
  // under the spinner, which lies over it. The label still names the button to screen readers.
  return (
    <Tappable
      aria-label={text}
      aria-busy={busy}
      aria-disabled={disabled || busy}
      disabled={disabled || busy}
      onPress={onPress}
      style={[styles.button, styles[tone], disabled && styles.disabled, style]}
    >
      <View style={[styles.content, busy && styles.hidden]}>
        {icon && <Icon name={icon} size={20} color={color} />}
        <Text numberOfLines={2} style={[textStyles.strong, styles.text, { color }, textStyle]}>
          {text}
        </Text>
      </View>
      {busy && (
        <View style={styles.busy}>
          <Spinner size={20} color={color} />
        </View>
      )}
    </Tappable>
  );
}

/**
 * This `text` is the theme's colours; inside `Button` the same name is the label.
 */
const { button, surface, text, space, radius } = getTheme();
const colors: Record<ButtonTone, string> = {
  primary: button.answer.ink,
  quiet: text.normal,
  danger: text.danger,
  plain: text.quiet,
};
/**
 * The height is a minimum, so a label of two lines or a larger font can make the button grow.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.xl,
  },
  primary: { backgroundColor: button.answer.ground[0] },
  quiet: { backgroundColor: surface.fill },
  danger: { backgroundColor: 'rgba(238,16,96,0.16)' },
  plain: {},
  disabled: { opacity: 0.4 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  text: { flexShrink: 1, textAlign: 'center', fontWeight: '700' },
  hidden: { opacity: 0 },
  busy: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
