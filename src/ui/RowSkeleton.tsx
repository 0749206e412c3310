/*
 * Draws a still, grey outline of a row: a round face and two bars in place of its text. The bars
 * take 42% and 74% of the width that the face leaves, so they fit any size of face.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';

interface RowSkeletonProps {
  /** The size of the row's picture. */
  face?: number;
  /**
   * Fixes the row's height, as the bars alone wouldn't fill it.
   */
  height?: number;
}

/** The placeholder of a row with a member. */
export const RowSkeleton = ({ face = 56, height = 76 }: RowSkeletonProps) => (
  <View style={[styles.row, { height }]}>
    <View style={[styles.face, { width: face, height: face }]} />
    <View style={styles.texts}>
      <View style={[styles.line, { width: '42%' }]} />
      <View style={[styles.line, { width: '74%' }]} />
    </View>
  </View>
);

const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingHorizontal: space.l },
  face: { borderRadius: radius.round, backgroundColor: surface.fill },
  texts: { flex: 1, gap: space.m },
  line: { height: 12, borderRadius: radius.s, backgroundColor: surface.fill },
});
