/*
 * Draws one round button of the toolbar from a Tool, which carries its name, picture, states and
 * action. The button keeps no state of its own, so a switch changes its look only when the caller
 * passes new values.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { namedWith } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Tappable } from '@/ui/Tappable';

export interface Tool {
  /**
   * With news, a word for it is joined to this name for screen readers, since the dot has no text.
   */
  label: string;
  icon?: GlyphName;
  /**
   * Drawn in its own colours until lit; then tintColor paints its opaque pixels in olNight, to
   * stand out on the white disc.
   */
  image?: ImageSourcePropType;
  /** Only for switches. */
  isOn?: boolean;
  /** Highlighted; as `isOn`, unless the label tells the state. */
  isLit?: boolean;
  /** There is something new. */
  hasNews?: boolean;
  /** It can't be used yet. */
  disabled?: boolean;
  press: () => void;
}

/** A tool in the room's row. */
export const ToolButton = ({
  label,
  icon,
  image,
  isOn,
  isLit = isOn,
  hasNews,
  disabled,
  press,
}: Tool) => (
  <Tappable
    aria-label={namedWith(label, hasNews && Strings.hasNews)}
    aria-pressed={isOn}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={press}
    style={[styles.button, disabled && styles.disabled]}
  >
    <View style={[styles.disc, isLit && styles.on]}>
      {icon && <Icon name={icon} size={22} color={isLit ? olNight : 'white'} />}
      {image && <Image source={image} style={[styles.image, isLit && styles.dark]} />}
    </View>
    {hasNews && <View style={styles.dot} />}
  </Tappable>
);

const { olNight, olRed, radius, touch } = getTheme();
/**
 * The whole touch square takes presses, not just the disc. The dot is placed from the square's
 * corner and is no child of the disc.
 */
const styles = StyleSheet.create({
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  disabled: { opacity: 0.4 },
  on: { backgroundColor: 'white' },
  image: { width: 28, height: 28 },
  dark: { tintColor: olNight },
  dot: {
    position: 'absolute',
    top: 4,
    end: 4,
    width: 10,
    height: 10,
    borderRadius: radius.round,
    backgroundColor: olRed,
  },
});
