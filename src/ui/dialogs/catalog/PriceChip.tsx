import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { CansLabel } from '../../CansLabel';

/** What a minute costs. `onButton` stands beside a button's label. */
export const PriceChip = ({ cans, onButton }: { cans?: number; onButton?: boolean }) => (
  <View style={[styles.chip, onButton && styles.onButton]}>
    <CansLabel cans={cans} color="white" />
    <Text style={styles.unit}>{Strings.callAngel_perMin}</Text>
  </View>
);

const { solid, space, radius, type } = getTheme();
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderRadius: radius.round,
    backgroundColor: solid.violet,
  },
  onButton: { backgroundColor: 'rgba(0, 0, 0, 0.25)' },
  unit: { color: 'white', fontSize: type.small, fontWeight: '600' },
});
