/*
 * Keeps chips to one line without measuring in code. An invisible chip gives the line its height,
 * and the real ones lie over it and wrap, so those without room move to a second row, which is
 * clipped.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Chip } from '@/ui/Chip';

/** Chips in a single line. Those without room are hidden, not cut off. */
export const ChipLine = ({ children }: { children: ReactNode }) => (
  <View style={styles.line}>
    <View aria-hidden style={styles.measure}>
      <Chip text=" " />
    </View>
    <View style={styles.chips}>{children}</View>
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  line: { alignSelf: 'stretch', overflow: 'hidden' },
  measure: { opacity: 0 },
  chips: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.xs,
    rowGap: space.s,
  },
});
