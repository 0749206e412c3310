/*
 * Lays a swinging glow and a still picture over the middle of the map. The layer takes no touches,
 * so the map beneath can still be moved.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Loop } from '@/platform/loop';
import { gradientGround } from '@/ui/gradientGround';
import { ImageAssets } from '@/ui/images';

const MARK = 70;
const GLOW = 160;

/** The mark in the middle of the map. */
export const MapMark = () => (
  <View aria-hidden style={styles.middle}>
    <Loop from={{ scale: 0.8, opacity: 0.7 }} to={{ scale: 1.1, opacity: 1 }} ms={1_600} swings>
      <View style={styles.glow} />
    </Loop>
    <Image source={ImageAssets.img_location_mark} style={styles.mark} />
  </View>
);

/**
 * The margin lifts the mark so that its foot is near the middle: 70 plus a margin of 60 is centred
 * as 130, so the picture reaches from 65 above the centre to 5 below it.
 */
const styles = StyleSheet.create({
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  glow: {
    width: GLOW,
    height: GLOW,
    borderRadius: GLOW / 2,
    ...gradientGround('radial-gradient(circle, #FFB98AAA, #F0476C44 30%, #8A3FA000 68%)'),
  },
  mark: { position: 'absolute', width: MARK, height: MARK, marginBottom: MARK - 10 },
});
