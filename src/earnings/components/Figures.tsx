/*
 * Lays out labelled figures in one row, where every cell takes an equal share of the width. Labels
 * are the React keys, so two figures in one row need different labels.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { textStyles } from '@/ui/textStyles';
import type { Told } from '../state/reports';

/** Up to three figures side by side. A missing figure counts as 0. */
export const Figures = ({ figures }: { figures: readonly Told[] }) => (
  <View style={styles.figures}>
    {figures.map(({ label, amount = 0 }) => {
      // The length counts separators, too: "100,000" has 7 characters and keeps the large style,
      // while "1,000,000" has 9 and takes type.title.
      const text = commafy(amount);
      return (
        <View key={label} style={styles.cell}>
          <Text style={[textStyles.large, styles.figure, text.length > 7 && styles.long]}>
            {text}
          </Text>
          <Text style={[textStyles.small, styles.centred]}>{label}</Text>
        </View>
      );
    })}
  </View>
);

const { olGreen, space, type } = getTheme();
const styles = StyleSheet.create({
  figures: { flexDirection: 'row', gap: space.s },
  cell: { flex: 1, alignItems: 'center', gap: space.xs },
  figure: { color: olGreen, textAlign: 'center' },
  long: { fontSize: type.title },
  centred: { textAlign: 'center' },
});
