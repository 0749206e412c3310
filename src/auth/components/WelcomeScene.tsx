import { Image, StyleSheet, View } from 'react-native';
import { getTheme, hh, ww } from '@/core/Theme';
import { Loop } from '@/platform/loop';
import { ImageAssets, type PictureName } from '@/ui/images';

interface Guest {
  picture: PictureName;
  /** The middle, in hundredths of the scene. */
  x: number;
  y: number;
  size: number;
  /** The colour of the voice, for whoever is talking. */
  voice?: string;
}

const { olPink } = getTheme();

/** Two talk, the others listen in. */
const guests: readonly Guest[] = [
  { picture: 'img_welcome_1', x: 35, y: 47, size: 112, voice: '#FF8A6A' },
  { picture: 'img_welcome_2', x: 70, y: 66, size: 92, voice: '#7FE7DC' },
  { picture: 'img_welcome_3', x: 70, y: 29, size: 68 },
  { picture: 'img_welcome_6', x: 13, y: 22, size: 52 },
  { picture: 'img_welcome_4', x: 13, y: 78, size: 60 },
  { picture: 'img_welcome_5', x: 94, y: 45, size: 48 },
  { picture: 'img_welcome_7', x: 42, y: 88, size: 46 },
];

/** The scene is drawn for a phone of this size. */
const scale = Math.min(ww / 390, hh / 844);
const TALK_MS = 2600;

/** People in conversation, each drifting a little, their voices going out in rings. */
export const WelcomeScene = () => (
  <View aria-hidden style={styles.scene}>
    {guests.map((guest, place) => (
      <Loop
        key={guest.picture}
        from={{ translateY: -5 }}
        to={{ translateY: 5 }}
        ms={2800 + place * 370}
        swings
        phase={(place * 0.37) % 1}
        style={[styles.guest, spot(guest)]}
      >
        {guest.voice && <Voice color={guest.voice} phase={place * 0.5} />}
        <Image source={ImageAssets[guest.picture]} style={styles.portrait} />
      </Loop>
    ))}
  </View>
);

const spot = ({ x, y, size }: Guest) => ({
  start: `${x}%` as const,
  top: `${y}%` as const,
  width: size * scale,
  height: size * scale,
  marginStart: (-size * scale) / 2,
  marginTop: (-size * scale) / 2,
});

const Voice = ({ color, phase }: { color: string; phase: number }) =>
  [0, 0.5].map((later) => (
    <Loop
      key={later}
      from={{ scale: 0.9, opacity: 0.7 }}
      to={{ scale: 1.75, opacity: 0 }}
      ms={TALK_MS}
      phase={(phase + later) % 1}
      style={[styles.ring, { borderColor: color }]}
    />
  ));

const styles = StyleSheet.create({
  scene: { flex: 1, alignSelf: 'stretch', shadowColor: olPink },
  guest: { position: 'absolute' },
  portrait: { width: '100%', height: '100%' },
  ring: { ...StyleSheet.absoluteFill, borderWidth: 1.5, borderRadius: 999 },
});
