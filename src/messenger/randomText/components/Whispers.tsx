/*
 * Draws a decorative loop: three rings that grow and fade out beneath two speech bubbles with
 * bobbing dots. `isSeeking` changes only the pace and how far the second bubble fades, so the
 * start screen and the waiting screen share one drawing.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Loop } from '@/platform/loop';

/**
 * The phases differ so that the rings follow one another instead of moving as one. They double as
 * React keys, so each value may occur only once in its list.
 */
const rings = [0, 0.33, 0.66];
const dots = [0, 0.2, 0.4];

/** Two strangers writing to each other; the second one is faint during the search. */
export const Whispers = ({ isSeeking = false }: { isSeeking?: boolean }) => (
  <View aria-hidden style={styles.stage}>
    {rings.map((phase) => (
      <Loop
        key={phase}
        from={{ scale: 0.3, opacity: 0.35 }}
        to={{ scale: 1, opacity: 0 }}
        ms={isSeeking ? 2600 : 5200}
        phase={phase}
        style={styles.ring}
      />
    ))}
    <Loop from={{ translateY: -5 }} to={{ translateY: 5 }} ms={1700} swings style={styles.mine}>
      <Typing color="white" />
    </Loop>
    <Loop
      from={{ translateY: 5, opacity: 1 }}
      to={{ translateY: -5, opacity: isSeeking ? 0.15 : 1 }}
      ms={isSeeking ? 1100 : 2100}
      swings
      style={styles.theirs}
    >
      <Typing color="#2C2838" />
    </Loop>
  </View>
);

const Typing = ({ color }: { color: string }) => (
  <View style={styles.dots}>
    {dots.map((phase) => (
      <Loop
        key={phase}
        from={{ translateY: 2, opacity: 0.5 }}
        to={{ translateY: -3, opacity: 1 }}
        ms={480}
        swings
        phase={phase}
        style={[styles.dot, { backgroundColor: color }]}
      />
    ))}
  </View>
);

const SIDE = 280;
const { radius } = getTheme();
/**
 * `as const` keeps 'absolute' and 'center' as literal types, which the style types demand once the
 * object is spread.
 */
const bubble = {
  position: 'absolute',
  width: 124,
  height: 72,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 32,
} as const;
/**
 * The bubbles never touch: `theirs` ends at 62 + 72 = 134 and `mine` starts at 150, and each moves
 * at most 5 towards the other, which leaves 6.
 */
const styles = StyleSheet.create({
  stage: { width: SIDE, height: SIDE },
  ring: {
    ...StyleSheet.absoluteFill,
    borderWidth: 2,
    borderRadius: radius.round,
    borderColor: '#A274F5',
    opacity: 0.3,
  },
  mine: { ...bubble, top: 150, end: 36, borderBottomEndRadius: 8, backgroundColor: '#7B4DE0' },
  theirs: { ...bubble, top: 62, start: 36, borderBottomStartRadius: 8, backgroundColor: '#FFC98F' },
  dots: { flexDirection: 'row', gap: 8 },
  dot: { width: 11, height: 11, borderRadius: radius.round },
});
