/*
 * Draws an animated group of portraits behind the sign-in screen, hidden from screen readers. The
 * outer view measures itself first, and the people are rendered only once that size is known.
 * Positions are stored as percentages and sizes in units of a 390 by 430 design, and one helper
 * turns both into absolute boxes. Entering brings each element in, while nested Loops keep the
 * portraits, rings and voice bars moving.
 */
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Loop } from '@/platform/loop';
import { Entering, type Entrance } from '@/ui/dialogs/Entrance';
import { gradientGround } from '@/ui/gradientGround';
import { ImageAssets, type PictureName } from '@/ui/images';

interface Spot {
  /** The middle, in hundredths of the scene. */
  x: number;
  y: number;
}

interface Guest extends Spot {
  /**
   * Also the React key, so a picture may appear only once within its list.
   */
  picture: PictureName;
  /**
   * Diameter in design units, before scaling.
   */
  size: number;
}

interface Talker extends Guest {
  /**
   * Tints the rings and the voice bars. It is also the key of the speech bubble, so two talkers
   * need different colours.
   */
  color: string;
  /** Where the words stand. */
  words: Spot;
  /** When this one speaks. */
  turn: number;
}

/**
 * Listeners come in after the talkers: their index is shifted by 2, which gives delays from 140 to
 * 420 ms.
 */
const listeners: readonly Guest[] = [
  { picture: 'img_welcome_6', x: 17, y: 15, size: 58 },
  { picture: 'img_welcome_3', x: 76, y: 19, size: 74 },
  { picture: 'img_welcome_4', x: 13, y: 77, size: 66 },
  { picture: 'img_welcome_7', x: 42, y: 88, size: 54 },
  { picture: 'img_welcome_5', x: 91, y: 43, size: 46 },
];
/**
 * The turns lie half a cycle apart, so one bubble grows while the other shrinks.
 */
const talkers: readonly Talker[] = [
  {
    picture: 'img_welcome_1',
    x: 33,
    y: 46,
    size: 128,
    color: '#FF8A6A',
    words: { x: 49, y: 24 },
    turn: 0,
  },
  {
    picture: 'img_welcome_2',
    x: 70,
    y: 64,
    size: 108,
    color: '#5FD0CB',
    words: { x: 88, y: 84 },
    turn: 0.5,
  },
];

/** The size for which the scene is composed. */
const WIDTH = 390;
const HEIGHT = 430;
const TURN_MS = 2400;
const RING_MS = 2600;

/** Talk begins when all have appeared. */
const late: Entrance = { animate: { opacity: 0 }, duration: 300, delay: 700 };

interface Size {
  width: number;
  height: number;
}

/** People in conversation: two talk in turns, their voices go out in rings, and others listen in. */
export function WelcomeScene({ isQuiet }: { isQuiet: boolean }) {
  // Undefined until the first layout. Pixel positions depend on the measured size, so nothing is
  // drawn before then.
  const [size, setSize] = useState<Size>();
  return (
    <View
      aria-hidden
      style={[styles.scene, isQuiet && styles.quiet]}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      {size && <People {...size} />}
    </View>
  );
}

function People({ width, height }: Size) {
  // The geometric mean of both ratios, so a scene short of space in one direction shrinks
  // moderately. At 390 by 430 the scale is 1; at 390 by 215 it is √0.5, about 0.71, and a portrait
  // of 128 becomes about 91. Large scenes stop at 1.15.
  const scale = Math.min(1.15, Math.sqrt((width / WIDTH) * (height / HEIGHT)));
  // Turns a middle point into a box by subtracting half its size. At design size, the talker at x
  // 33 with size 128 starts at 128.7 − 64 = 64.7. The ratio is height to width: a bubble of 58
  // with 0.58 is about 33.6 high.
  const place = ({ x, y }: Spot, size: number, ratio = 1): ViewStyle => ({
    position: 'absolute',
    start: (width * x) / 100 - (size * scale) / 2,
    top: (height * y) / 100 - (size * ratio * scale) / 2,
    width: size * scale,
    height: size * ratio * scale,
  });
  // Later elements lie on top: light, orbits, listeners, talkers, then bubbles. Each talker sends
  // two rings, at phases 0 and 0.5 for the first and 0.25 and 0.75 for the second, so the four are
  // evenly spread over one cycle.
  return (
    <>
      <View style={[place({ x: 50, y: 54 }, 620), light]} />
      {[290, 420].map((orbit) => (
        <View key={orbit} style={[place({ x: 50, y: 54 }, orbit), styles.orbit]} />
      ))}
      {listeners.map((guest, index) => (
        <Arrival key={guest.picture} index={index + 2} style={place(guest, guest.size)}>
          <Portrait {...guest} />
        </Arrival>
      ))}
      {talkers.map((talker, index) => (
        <Arrival key={talker.picture} index={index} style={place(talker, talker.size)}>
          {[0, 0.5].map((later) => (
            <Loop
              key={later}
              from={{ scale: 0.95, opacity: 0.55 }}
              to={{ scale: 1.7, opacity: 0 }}
              ms={RING_MS}
              phase={(talker.turn / 2 + later) % 1}
              style={[styles.ring, { borderColor: talker.color }]}
            />
          ))}
          <Portrait {...talker} />
        </Arrival>
      ))}
      {talkers.map(({ words, turn, color }) => (
        <Entering key={color} entrance={late} settles style={place(words, 58, 0.58)}>
          <Loop
            from={{ opacity: 0, scale: 0.7 }}
            to={{ opacity: 1, scale: 1 }}
            ms={TURN_MS}
            swings
            phase={turn}
            style={[styles.words, { borderRadius: 17 * scale }]}
          >
            <Voice color={color} height={20 * scale} />
          </Loop>
        </Entering>
      ))}
    </>
  );
}

interface ArrivalProps {
  /** The place in the order in which they come. */
  index: number;
  /**
   * The box from place(); the content fills it completely, so the size is set here alone.
   */
  style: ViewStyle;
  children: ReactNode;
}

/** Comes in, and drifts a little from then on. */
const Arrival = ({ index, style, children }: ArrivalProps) => (
  <Entering
    entrance={{ animate: { scale: 0.6, opacity: 0 }, duration: 360, delay: 70 * index }}
    settles
    style={style}
  >
    <Loop
      from={{ translateY: -5 }}
      to={{ translateY: 5 }}
      ms={2800 + index * 370}
      swings
      phase={(index * 0.37) % 1}
      style={styles.portrait}
    >
      {children}
    </Loop>
  </Entering>
);

const Portrait = ({ picture }: Guest) => (
  <Image source={ImageAssets[picture]} style={styles.portrait} />
);

/**
 * Five bars with periods from 260 to 448 ms, so they do not swing in step. The loudness is the
 * key, so the values must differ from each other.
 */
const Voice = ({ color, height }: { color: string; height: number }) =>
  [0.5, 0.9, 0.65, 1, 0.55].map((loudness, index) => (
    <Loop
      key={loudness}
      from={{ scaleY: 0.25 }}
      to={{ scaleY: loudness }}
      ms={260 + index * 47}
      swings
      style={{ width: height / 6, height, borderRadius: height, backgroundColor: color }}
    />
  ));

const { surface } = getTheme();
/**
 * The last stop repeats the purple with zero alpha, so the light fades out without a visible edge.
 */
const light = gradientGround('radial-gradient(circle, #F0476C59, #8A3FA026 45%, #8A3FA000 70%)');
const styles = StyleSheet.create({
  scene: { flex: 1, alignSelf: 'stretch' },
  quiet: { opacity: 0.3 },
  orbit: { borderWidth: 1, borderColor: surface.line, borderRadius: 999, opacity: 0.7 },
  portrait: { width: '100%', height: '100%' },
  ring: { ...StyleSheet.absoluteFill, borderWidth: 1.5, borderRadius: 999 },
  words: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    backgroundColor: 'white',
  },
});
