/*
 * Stacks the ring, the member's picture and a badge in a fixed square, in that order, so that
 * later images lie on top. It is hidden from screen readers, as it is decoration.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';

/** The member in a ring of light, which turns while the spotlight is on. */
export function SpotlightFace({ isOn = false }: { isOn?: boolean }) {
  const me = useUser();
  const ring = isOn ? 'gif_spotlight_header_background' : 'image_circle_background';
  return (
    <View aria-hidden style={styles.ring}>
      <Image source={ImageAssets[ring]} style={styles.light} />
      <Image source={faceOf(me)} style={styles.face} />
      <Image source={ImageAssets.icon_graphic_circle} style={styles.badge} />
    </View>
  );
}

/**
 * The ring fills this square and the face takes 0.8 of it: 136 × 0.8 = 108.8, which leaves 13.6 of
 * light on each side.
 */
const SIZE = 136;
const { radius } = getTheme();
const styles = StyleSheet.create({
  ring: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  light: { position: 'absolute', width: SIZE, height: SIZE },
  face: { width: SIZE * 0.8, height: SIZE * 0.8, borderRadius: radius.round },
  badge: { position: 'absolute', end: 12, bottom: 8, width: 32, height: 32 },
});
