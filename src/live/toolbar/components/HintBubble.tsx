/*
 * Draws a pressable bubble above a row of buttons and puts its tip over the centre of one of them.
 * The caller gives the button's index and the end it is counted from; the tip's offset and the
 * bubble's least width follow from these.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface HintBubbleProps {
  text: string;
  /** The index of its button, counted from one end of the row. */
  place: number;
  isAtStart?: boolean;
  onPress?: () => void;
}

/** A short hint that points at the row below. */
export const HintBubble = ({ text, place, isAtStart, onPress }: HintBubbleProps) => {
  // Offset of the tip's near edge from the bubble's own edge, hence minus the bubble's margin and
  // half the tip. For place 2 the button's centre is 2.5 touch widths along. Two tips more make
  // the minimum width, so that a short text can't leave the tip outside.
  const middle = space.s + (place + 0.5) * touch - AROUND - TIP / 2;
  return (
    <Tappable
      onPress={onPress}
      style={[styles.hint, { minWidth: middle + 2 * TIP }, isAtStart && styles.first]}
    >
      <Text style={[textStyles.small, styles.text]}>{text}</Text>
      <View style={[styles.tip, isAtStart ? { start: middle } : { end: middle }]} />
    </Tappable>
  );
};

const { space, radius, surface, text: colours, touch } = getTheme();
const AROUND = space.xs;
const TIP = 10;
const styles = StyleSheet.create({
  hint: {
    maxWidth: '80%',
    minHeight: touch,
    alignSelf: 'flex-end',
    justifyContent: 'center',
    marginHorizontal: AROUND,
    marginBottom: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.m,
    backgroundColor: surface.high,
  },
  first: { alignSelf: 'flex-start' },
  text: { color: colours.strong },
  tip: {
    position: 'absolute',
    bottom: -4,
    width: TIP,
    height: TIP,
    backgroundColor: surface.high,
    transform: [{ rotate: '45deg' }],
  },
});
