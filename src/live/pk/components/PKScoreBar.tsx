/*
 * Draws two scores as neighbouring gradients whose widths are the percentages from sharesOf, with
 * a light over the border between them. The bar is hidden from screen readers, as it carries no
 * text.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ImageAssets } from '@/ui/images';
import type { Scores } from '../state/Contest';
import { sharesOf } from '../state/scores';

const along = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };
/**
 * Half of this is the light's negative margin: at a main share of 60, its box starts 12 points
 * before the 60% mark, so its middle sits on the border.
 */
const LIGHT = 24;

/** The scores as one bar. */
export function PKScoreBar({ scores }: { scores: Scores }) {
  const { main, other } = sharesOf(scores);
  return (
    <View aria-hidden style={styles.bar}>
      <LinearGradient {...along} colors={['#EA455D', '#E75CAC']} style={{ width: `${main}%` }} />
      <LinearGradient {...along} colors={['#67BFF8', '#646CF5']} style={{ width: `${other}%` }} />
      <Image source={ImageAssets.img_PK_light} style={[styles.light, { start: `${main}%` }]} />
    </View>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  bar: {
    height: 12,
    flexDirection: 'row',
    marginHorizontal: space.l,
    borderRadius: radius.round,
    overflow: 'hidden',
  },
  light: { position: 'absolute', top: -6, width: LIGHT, height: LIGHT, marginStart: -LIGHT / 2 },
});
