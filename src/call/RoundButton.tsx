import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface RoundButtonProps {
  icon?: GlyphName;
  /** Replaces the icon in the circle. */
  count?: number;
  label: string;
  /** Missing while the button has no function. */
  onPress?: () => void;
  /** Only for switches. */
  isOn?: boolean;
  /** Highlighted; as `isOn`, unless the label tells the state. */
  isLit?: boolean;
  colour?: string;
}

/** A control at the foot of a call. */
export function RoundButton({
  icon,
  count,
  label,
  onPress,
  isOn,
  isLit = isOn,
  colour,
}: RoundButtonProps) {
  return (
    <View style={[styles.place, !onPress && styles.resting]}>
      <Tappable
        aria-label={label}
        aria-disabled={!onPress}
        aria-pressed={isOn}
        disabled={!onPress}
        onPress={onPress}
        style={[
          styles.circle,
          isLit && styles.on,
          colour !== undefined && { backgroundColor: colour },
        ]}
      >
        {icon && <Icon name={icon} size={28} color={isLit ? 'black' : 'white'} />}
        {count !== undefined && <Text style={[textStyles.title, styles.count]}>{count}</Text>}
      </Tappable>
      <View style={styles.below}>
        <Text aria-hidden numberOfLines={2} style={[textStyles.caption, styles.label]}>
          {label}
        </Text>
      </View>
    </View>
  );
}

const { surface, text, space } = getTheme();
const styles = StyleSheet.create({
  place: { flex: 1, maxWidth: 84, alignItems: 'center', gap: 6 },
  resting: { opacity: 0.4 },
  circle: {
    width: '88%',
    maxWidth: 66,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: surface.fill,
  },
  on: { backgroundColor: 'white' },
  count: { fontVariant: ['tabular-nums'] },
  // Wider than the circle on narrow screens.
  below: { alignSelf: 'stretch', marginHorizontal: -space.s },
  label: { fontSize: 11, textAlign: 'center', color: text.normal },
});
