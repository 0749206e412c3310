/*
 * Draws an answer as a wide button with its text at one edge and a radio mark at the other. The
 * parent decides which row is chosen; the row turns `isChosen` into ring, ground and dot and
 * passes presses on.
 */
import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { GradientBorderButton } from '@/ui/GradientBorderButton';
import { textStyles } from '@/ui/textStyles';
import { chosen } from './chosen';

interface ChoiceRowProps {
  /**
   * Also the start of the spoken label: text 'Pets' with detail 'Cat' is read as 'Pets Cat', and
   * without a detail as 'Pets'.
   */
  text: string;
  /** The choice made behind this row. It follows the text. */
  detail?: string;
  /**
   * Has an effect only together with `detail`; the text itself keeps its own colour.
   */
  detailColor?: ColorValue;
  isChosen: boolean;
  onPress: () => void;
}

/** One of several answers. */
export const ChoiceRow = ({
  text: label,
  detail,
  detailColor,
  isChosen,
  onPress,
}: ChoiceRowProps) => (
  <GradientBorderButton
    label={detail ? `${label} ${detail}` : label}
    selected={isChosen}
    onPress={onPress}
    borderColors={isChosen ? chosen.ring : chosen.noRing}
    backgroundColors={isChosen ? chosen.ground : chosen.quietGround}
    borderGradientHorizontal
    style={styles.row}
    innerStyle={styles.content}
  >
    <Text style={[textStyles.strong, styles.text]}>
      {label}
      {detail && <Text style={[textStyles.small, { color: detailColor }]}>{detail}</Text>}
    </Text>
    <View style={[styles.mark, isChosen && styles.marked]}>
      {isChosen && <View style={styles.dot} />}
    </View>
  </GradientBorderButton>
);

const { olBlue, space, radius, text } = getTheme();
/**
 * The mark is 22 wide with a border of 2, which leaves 18 inside. The dot of 10 therefore has 4
 * free on each side; keep the difference even so that it stays centred.
 */
const styles = StyleSheet.create({
  row: { minHeight: 56, borderRadius: radius.l },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  // Beside the edge where reading begins, whatever language it is in.
  text: { flexShrink: 1, marginEnd: 'auto' },
  mark: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: text.faint,
    borderRadius: radius.round,
  },
  marked: { borderColor: olBlue },
  dot: { width: 10, height: 10, borderRadius: radius.round, backgroundColor: olBlue },
});
