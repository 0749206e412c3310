/*
 * Draws a decorative picture, hidden from screen readers, in a size fixed when the module loads.
 */
import { Image, StyleSheet } from 'react-native';
import { hh, ww } from '@/core/Theme';
import { ImageAssets } from '@/ui/images';

const LOW = 667;
const EDGE = 10;

/** Shown without any other content. */
export const NightPicture = () => (
  <Image aria-hidden source={ImageAssets.bg_night_match} style={styles.picture} />
);

/**
 * With `ww` at 375 this gives 355, and so a height of 296.
 */
const width = ww - 2 * EDGE;
const styles = StyleSheet.create({
  picture: {
    alignSelf: 'center',
    ...(hh < LOW ? { width: 300, height: 250 } : { width, height: (width * 296) / 355 }),
  },
});
