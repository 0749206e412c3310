import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Loop } from '@/platform/loop';
import { isIOS } from '@/platform/os';
import { StatusText } from '@/platform/spoken';
import { Entering, late } from '@/ui/dialogs/Entrance';
import { textStyles } from '@/ui/textStyles';

const PULSE_MS = 1000;

interface TabTooltipProps {
  text: string;
  width: number;
  /** The distance from the edge where lines begin. */
  iconLength: number;
  alignTriangle?: 'center' | 'flex-start';
}

/** A bubble above the tab bar that points at a new feature. */
export function TabTooltip({ text, width, iconLength, alignTriangle = 'center' }: TabTooltipProps) {
  return (
    // Appears late, so that it isn't seen before a change of screen.
    <Entering entrance={late} style={styles.line}>
      <View style={{ width: iconLength }} />
      <Loop from={{ scale: 1 }} to={{ scale: 1.04 }} ms={PULSE_MS / 2} swings style={{ width }}>
        <View style={styles.card}>
          <StatusText style={[textStyles.small, styles.text]}>{text}</StatusText>
        </View>
        <View style={[styles.point, alignTriangle === 'center' && styles.centred]}>
          {alignTriangle === 'flex-start' && <View style={{ width: iconLength + 4 }} />}
          <View style={styles.triangle} />
        </View>
      </Loop>
    </Entering>
  );
}

const { tabBar, radius, space, surface } = getTheme();
const styles = StyleSheet.create({
  // Widths in a row as distances work from right to left, too.
  line: {
    position: 'absolute',
    start: 0,
    end: 0,
    flexDirection: 'row',
    bottom: isIOS ? 52 + tabBar.background.paddingBottom : 64,
    pointerEvents: 'none',
  },
  card: {
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.s,
    backgroundColor: 'white',
  },
  text: { color: surface.ground, fontWeight: '600', textAlign: 'center' },
  point: { flexDirection: 'row' },
  centred: { justifyContent: 'center' },
  triangle: {
    width: 0,
    height: 0,
    borderStartWidth: 9,
    borderEndWidth: 9,
    borderTopWidth: 9,
    borderStartColor: 'transparent',
    borderEndColor: 'transparent',
    borderTopColor: 'white',
  },
});
