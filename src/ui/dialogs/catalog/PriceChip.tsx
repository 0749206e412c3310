/*
 * Passes the amount through `perMinute` and shows the result as a cans label in a rounded chip.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { perMinute } from '@/core/wording';
import { CansLabel } from '../../CansLabel';

/** The price of a minute. `onButton` fits beside a button's text. */
export const PriceChip = ({
  cans = '',
  onButton,
}: {
  cans?: number | string;
  /**
   * Its style comes last in the array, so translucent black replaces the violet while padding and
   * rounding stay.
   */
  onButton?: boolean;
}) => (
  <View style={[styles.chip, onButton && styles.onButton]}>
    <CansLabel cans={perMinute(cans)} size={14} />
  </View>
);

const { solid, space, radius } = getTheme();
const styles = StyleSheet.create({
  chip: {
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderRadius: radius.round,
    backgroundColor: solid.violet,
  },
  onButton: { backgroundColor: 'rgba(0, 0, 0, 0.25)' },
});
