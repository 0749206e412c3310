/*
 * Lays out a product's benefits as a list, one row per text, with the caller's mark at the start
 * of the row and the text filling the width that is left.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { listRole } from '@/platform/spoken';
import { textStyles } from '@/ui/textStyles';

interface BenefitsProps {
  /**
   * Each text is also its row's React key, so two equal lines in one list would clash.
   */
  lines: readonly string[];
  /** Precedes each line. */
  mark: (place: number) => ReactNode;
}

/** The benefits of a product. */
export const Benefits = ({ lines, mark }: BenefitsProps) => (
  <View role={listRole} style={styles.list}>
    {lines.map((line, place) => (
      <View key={line} role="listitem" style={styles.line}>
        {mark(place)}
        <Text style={[textStyles.body, styles.text]}>{line}</Text>
      </View>
    ))}
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  list: { gap: space.s },
  line: { flexDirection: 'row', gap: space.m },
  text: { flex: 1 },
});
