import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { CansLabel } from './CansLabel';
import { Icon } from './Icon';
import type { GlyphName } from './IconSelection';
import { Tappable } from './Tappable';
import { textStyles } from './textStyles';

export interface FootButtonProps {
  /** The main action, which alone is highlighted. */
  isMain?: boolean;
  icon: GlyphName;
  text: string;
  /** Shows only icon and price; screen readers still read the text. */
  isShort?: boolean;
  /** The price, such as "20/Min". */
  price?: string;
  isOff?: boolean;
  onPress?: () => void;
}

/** One of several actions side by side at the foot of a screen. */
export function FootButton({
  isMain,
  icon,
  text: words,
  isShort,
  price,
  isOff,
  onPress,
}: FootButtonProps) {
  const isLit = isMain && !isOff;
  const color = isLit ? start.ink : isOff ? text.quiet : text.strong;
  return (
    <Tappable
      aria-label={price ? `${words} ${price}` : words}
      aria-disabled={isOff}
      disabled={isOff}
      onPress={onPress}
      style={[styles.button, isLit && styles.lit]}
    >
      <LinearGradient
        colors={isLit ? start.ground : QUIET}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.ground}
      >
        <Icon name={icon} size={20} color={color} />
        {!isShort && (
          <Text numberOfLines={1} style={[textStyles.strong, styles.text, { color }]}>
            {words}
          </Text>
        )}
        {price && <CansLabel cans={price} size={12} style={styles.price} />}
      </LinearGradient>
    </Tappable>
  );
}

const { space, radius, surface, text, button } = getTheme();
const { start } = button;
const QUIET = [surface.high, surface.high] as const;
const styles = StyleSheet.create({
  // Each gets the width of its text, and an equal part of the rest.
  button: { flexGrow: 1, flexShrink: 1, borderRadius: radius.round },
  lit: { boxShadow: '0 0 24px rgba(255,160,110,0.35)' },
  ground: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: space.s,
    borderRadius: radius.round,
  },
  text: { flexShrink: 1, fontWeight: '700' },
  price: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: radius.round,
    backgroundColor: start.ink,
  },
});
