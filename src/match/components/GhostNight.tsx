/*
 * Stacks a vertical gradient, a still picture and a slowly swinging one into a single layer that
 * fills its parent and lets touches through to what lies below.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { Loop } from '@/platform/loop';
import { ImageAssets } from '@/ui/images';

/** The match tab's background in the ghost theme. */
export const GhostNight = () => (
  <View aria-hidden style={styles.layer}>
    <LinearGradient
      colors={['rgb(0, 0, 0)', 'rgb(32, 40, 68)', 'rgb(196, 141, 118)']}
      locations={[0.2, 0.6, 1]}
      style={styles.layer}
    />
    <Image source={ImageAssets.bg_ghost_top} style={[styles.picture, styles.top]} />
    <Loop from={{ translateY: 0 }} to={{ translateY: -6 }} ms={3_100} swings style={styles.bottom}>
      <Image source={ImageAssets.bg_ghost_bottom} style={[styles.picture, styles.houses]} />
    </Loop>
  </View>
);

/**
 * The bottom picture rests 6 below the layer's edge, where the overflow cuts it off. At the height
 * of its swing, translateY -6, it just meets the edge, so no gap opens under it.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  picture: { width: '100%', height: undefined },
  top: { aspectRatio: 1125 / 528 },
  bottom: { position: 'absolute', start: 0, end: 0, bottom: -6 },
  houses: { aspectRatio: 1125 / 1080 },
});
