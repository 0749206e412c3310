/*
 * Builds the on-air face from nested layers: a gradient disc, a smaller disc in the ground colour,
 * and the avatar on top. Only the rim of the gradient stays visible, as a ring. A sound wave pill
 * overlaps the lower edge.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Avatar } from '@/ui/Avatar';
import { ImageAssets } from '@/ui/images';

/** The face of a member on air. */
export const FaceInRing = ({ source, size }: { source: ImageSourcePropType; size: number }) => (
  <View style={styles.place}>
    <LinearGradient colors={RING} style={styles.ring}>
      <View style={styles.gap}>
        <Avatar source={source} size={size} />
      </View>
    </LinearGradient>
    <View style={styles.wave}>
      <Image source={ImageAssets.soundWave_play_white} style={styles.wavePicture} />
    </View>
  </View>
);

const RING = [getTheme().heart, '#8B57D9'] as const;
const { surface, radius } = getTheme();
/**
 * Ring and gap add 2 points each per side, so a `size` of 40 takes up 48. The pill is absolute and
 * adds nothing to that; it hangs 4 points below.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center' },
  ring: { borderRadius: radius.round, padding: 2 },
  gap: { padding: 2, borderRadius: radius.round, backgroundColor: surface.ground },
  wave: {
    position: 'absolute',
    bottom: -4,
    paddingHorizontal: 5,
    paddingVertical: 2,
    borderRadius: radius.round,
    backgroundColor: '#C4509F',
  },
  wavePicture: { width: 12, height: 10 },
});
