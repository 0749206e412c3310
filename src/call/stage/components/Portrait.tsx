/*
 * Draws a round picture, or an icon on a plain disc when there is none, above rings and a glow
 * that mark a voice. `isSpeaking` changes only the opacity of that layer: the rings keep running
 * unseen, so they can still be watched fading out after the voice stops. An optional badge lies on
 * top.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Glide } from '@/platform/glide';
import { Loop } from '@/platform/loop';
import { Icon } from '@/ui/Icon';

interface PortraitProps {
  /** Missing for people without a picture. */
  source?: ImageSourcePropType;
  /** A seasonal decoration. */
  badge?: ImageSourcePropType;
  size: number;
  /**
   * Has to be a six-digit hex colour, because the glow appends `88` to it as its opacity.
   */
  colour: string;
  isSpeaking: boolean;
}

/**
 * The two rings are half a round apart, so a new one sets out every 850 ms.
 */
const RING_MS = 1_700;

/** A face, with a ring for the voice. */
export function Portrait({ source, badge, size, colour, isSpeaking }: PortraitProps) {
  return (
    <View aria-hidden style={{ width: size, height: size }}>
      <Glide
        to={{ opacity: isSpeaking ? 1 : 0 }}
        // Appears at once, and fades slowly.
        ms={isSpeaking ? 120 : 700}
        style={StyleSheet.absoluteFill}
      >
        {[0, 0.5].map((phase) => (
          <Loop
            key={phase}
            from={{ scale: 1, opacity: 0.7 }}
            to={{ scale: 1.42, opacity: 0 }}
            ms={RING_MS}
            phase={phase}
            style={[styles.ring, { borderColor: colour }]}
          />
        ))}
        <View style={[styles.glow, { boxShadow: `0 0 ${size / 4}px ${colour}88` }]} />
      </Glide>
      {source ? (
        <Image source={source} style={styles.picture} />
      ) : (
        <View style={[styles.picture, styles.nobody]}>
          <Icon name="icon_audio" size={size / 2.6} color={colour} />
        </View>
      )}
      {badge && <Image source={badge} style={styles.badge} />}
    </View>
  );
}

const { surface } = getTheme();
/**
 * The badge is centred, with 5% free on both sides of its 90%, and rises 6% above the picture.
 */
const styles = StyleSheet.create({
  ring: { ...StyleSheet.absoluteFill, borderWidth: 2, borderRadius: 999 },
  glow: { ...StyleSheet.absoluteFill, borderRadius: 999 },
  picture: {
    width: '100%',
    height: '100%',
    borderRadius: 999,
    borderWidth: 3,
    borderColor: 'white',
  },
  nobody: { alignItems: 'center', justifyContent: 'center', backgroundColor: surface.high },
  badge: { position: 'absolute', top: '-6%', start: '5%', width: '90%', height: '90%' },
});
