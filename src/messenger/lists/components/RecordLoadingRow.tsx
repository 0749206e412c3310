/*
 * Draws a pulsing placeholder with a round picture and two bars, in the same row frame as real
 * conversations. The caller gives each row a different phase, so neighbours don't pulse in step.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Loop } from '@/platform/loop';
import { rowStyles } from './rowStyles';

/** Keeps the place of a conversation that is still on its way. */
export const RecordLoadingRow = ({ phase }: { phase: number }) => (
  <Loop
    from={{ opacity: 0.9 }}
    to={{ opacity: 0.35 }}
    ms={900}
    swings
    phase={phase}
    style={rowStyles.row}
  >
    <View style={styles.picture} />
    <View style={styles.texts}>
      <View style={[styles.line, { width: '42%' }]} />
      <View style={[styles.line, { width: '74%' }]} />
    </View>
  </Loop>
);

const { space, radius, surface } = getTheme();
/**
 * The picture's 56 points match those of RecordRow, which keeps the layout steady when the rows
 * arrive.
 */
const styles = StyleSheet.create({
  picture: { width: 56, height: 56, borderRadius: radius.round, backgroundColor: surface.fill },
  texts: { flex: 1, gap: space.m },
  line: { height: 12, borderRadius: radius.s, backgroundColor: surface.fill },
});
