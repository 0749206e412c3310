import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme, ww } from '@/core/Theme';
import { Entering, growing } from '@/ui/dialogs/Entrance';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../useRoom';

/** A few words for a moment, also over a sheet. They stand above the faces, where news of the room are read. */
export function RoomHint() {
  const shown = useRoom().hint.usePart((hint) => hint.shown);
  const { top } = useSafeAreaInsets();
  if (!shown) return null;
  const { icon, title, text } = shown;
  return (
    <View role="status" style={[styles.layer, { top: top + HEAD }]}>
      <Entering entrance={growing} settles style={styles.card}>
        {icon && <Icon name={icon} size={20} />}
        <View style={styles.words}>
          {title && <Text style={textStyles.strong}>{title}</Text>}
          {text && <Text style={[textStyles.small, styles.text]}>{text}</Text>}
        </View>
      </Entering>
    </View>
  );
}

const { surface, space, radius, text: colours } = getTheme();
/** Below the host's card and the ways out, where two lines end above the first face. */
const HEAD = 48 + space.xs;
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    start: 0,
    end: 0,
    zIndex: 10000,
    elevation: 10000,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  card: {
    maxWidth: ww - 2 * space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: 6,
    paddingHorizontal: space.m,
    borderRadius: radius.l,
    backgroundColor: surface.high,
    boxShadow: '0 4px 20px rgba(0,0,0,0.6)',
  },
  words: { flexShrink: 1 },
  text: { lineHeight: 18, color: colours.strong },
});
