/*
 * Draws a face with its marks for place and live room. The place picks the medal, which gives both
 * the ring and the numbered badge, and the first place adds rays and a crown. Being on air
 * replaces the ring but leaves the badge. The marks are positioned absolutely around a box of the
 * given size, so they take no room in the layout.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Avatar } from '@/ui/Avatar';
import { ImageAssets } from '@/ui/images';
import { medals } from './medals';

interface RankedFaceProps {
  source: ImageSourcePropType;
  size: number;
  /** One of the first three is marked as such. */
  place?: number;
  /** There is a live room to be entered. */
  isOnAir?: boolean;
}

/** Somebody in a ranking, in the ring that is theirs. */
export function RankedFace({ source, size, place = 0, isOnAir }: RankedFaceProps) {
  // Without a place the index is -1, and from place 4 on it is past the end; both give undefined,
  // hence no ring colour and no badge.
  const medal = medals[place - 1];
  const isFirst = place === 1;
  // On air the ring is transparent, so that the gradient wrapped around the face shows through in
  // its stead.
  const face = <Avatar source={source} size={size} ring={isOnAir ? 'transparent' : medal?.ring} />;
  // The rays are 1.6 times the size and start 0.3 of it outside, which centres them: for 88 they
  // reach 26.4 beyond each edge and measure 140.8. They come first to lie behind the face.
  return (
    <View style={{ width: size, height: size }}>
      {isFirst && (
        <Image
          aria-hidden
          source={ImageAssets.img_top_user_bg}
          style={[styles.rays, { inset: -size * 0.3, width: size * 1.6, height: size * 1.6 }]}
        />
      )}
      {isOnAir ? (
        <LinearGradient colors={ON_AIR} start={START} end={END} style={styles.ring}>
          {face}
        </LinearGradient>
      ) : (
        face
      )}
      {isOnAir && (
        <LinearGradient colors={ON_AIR_GROUND} start={START} end={END} style={styles.strip}>
          <Text style={styles.live}>LIVE</Text>
        </LinearGradient>
      )}
      {medal && (
        <LinearGradient colors={medal.badge} style={styles.badge}>
          <Text style={styles.number}>{place}</Text>
        </LinearGradient>
      )}
      {isFirst && <Image aria-hidden source={ImageAssets.img_crown} style={styles.crown} />}
    </View>
  );
}

/**
 * Both points lie at half the height, so the colours run across from left to right.
 */
const START = { x: 0, y: 0.5 };
const END = { x: 1, y: 0.5 };
const ON_AIR = ['#A472D7', getTheme().heart] as const;
/** The colours of somebody on air, dark enough for white words. */
const ON_AIR_GROUND = ['#8451BC', '#C93377'] as const;

const { radius } = getTheme();
const styles = StyleSheet.create({
  rays: { position: 'absolute' },
  ring: { borderRadius: radius.round },
  strip: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: -5,
    paddingHorizontal: 6,
    borderRadius: radius.round,
  },
  live: { fontSize: 10, lineHeight: 14, fontWeight: '800', color: 'white' },
  badge: {
    position: 'absolute',
    top: 0,
    start: 0,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  number: {
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '800',
    color: 'white',
    textShadowColor: 'rgba(0,0,0,0.6)',
    textShadowRadius: 3,
  },
  crown: { position: 'absolute', alignSelf: 'center', top: -20, width: 40, height: 22 },
});
