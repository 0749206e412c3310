/*
 * Draws a still, grey outline of a post: a round face with two short bars beside it, and two
 * longer bars below. It takes no props and holds no state, so it can stand in a list before any
 * data is there.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';

/** Keeps the place of a post until it comes. */
export const PostSkeleton = () => (
  <View style={styles.post}>
    <View style={styles.head}>
      <View style={styles.face} />
      <View style={styles.names}>
        <View style={[styles.line, { width: '42%' }]} />
        <View style={[styles.line, { width: '24%' }]} />
      </View>
    </View>
    <View style={[styles.line, { width: '92%' }]} />
    <View style={[styles.line, { width: '64%' }]} />
  </View>
);

/**
 * The theme is read once, when the module loads. The component above can still use `styles`,
 * because it reads them only when it is drawn.
 */
const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  post: {
    height: 168,
    gap: space.m,
    padding: space.l,
    borderBottomWidth: 1,
    borderBottomColor: surface.line,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  face: { width: 40, height: 40, borderRadius: radius.round, backgroundColor: surface.fill },
  names: { flex: 1, gap: space.s },
  line: { height: 12, borderRadius: radius.s, backgroundColor: surface.fill },
});
