import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface RoundButtonProps {
  icon?: GlyphName;
  /** Stands in the circle in place of an icon. */
  count?: number;
  label: string;
  /** It can be pressed only while it has something to do. */
  onPress?: () => void;
  /** Only of what is switched on and off. */
  isOn?: boolean;
  /** It looks like that; the same unless its label says it already. */
  isLit?: boolean;
  colour?: string;
}

/** One of the controls at the foot of a call. */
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
  // Wider than its circle where the screen is narrow.
  below: { alignSelf: 'stretch', marginHorizontal: -space.s },
  label: { fontSize: 11, textAlign: 'center', color: text.normal },
});
