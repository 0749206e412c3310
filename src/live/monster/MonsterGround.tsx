/*
 * Chooses what to draw by the monster's life: nothing without a monster, falling cans once it is
 * dead, and a swinging glow in the last 60 seconds while it is alive. Both effects fill their
 * parent and let touches through.
 */
import { Image, StyleSheet, View } from 'react-native';
import { hh, ww } from '@/core/Theme';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { Loop } from '@/platform/loop';
import { ImageAssets } from '@/ui/images';
import { useRoom } from '../room/useRoom';
import { isAlive, RadioMonsterState } from './state/life';

const LAST_SECONDS = 60;

/** Behind the people: a glow in the monster's last minute, and a rain of cans after its death. */
export default function MonsterGround() {
  const life = useRoom().monster.life.use();
  const { monster } = life;
  if (!monster) return null;
  if (life.state === RadioMonsterState.Dead) return <Cans />;
  return isAlive(life) && <LastMinute key={monster.endTime} until={monster.endTime} />;
}

/**
 * Keyed by the end time, so another monster mounts it anew with its own countdown. The loop isn't
 * mounted while more than 60 seconds are left.
 */
function LastMinute({ until = '' }: { until?: string }) {
  const seconds = useSecondsLeft(Date.parse(until));
  if (seconds > LAST_SECONDS) return null;
  return (
    <Loop from={{ opacity: 0.1 }} to={{ opacity: 0.45 }} ms={1_500} swings style={styles.whole}>
      <Image source={ImageAssets.img_monster_background_countdown} style={styles.glow} />
    </Loop>
  );
}

/**
 * Scattered by remainders instead of random numbers, so the rain is the same each time. The can
 * with index 1 starts at 0.37 of the width, falls for 2200 + 8 * 160 = 3480 ms and has phase 0.61.
 * As 61 and 100 share no factor, the 14 phases all differ and can serve as keys.
 */
const cans = Array.from({ length: 14 }, (_, i) => ({
  start: ((i * 37) % 100) / 100,
  ms: 2_200 + ((i * 53) % 9) * 160,
  phase: ((i * 61) % 100) / 100,
}));

/**
 * The way down is 40 longer than hh to make up for the start 40 above the top. Taking 28, a can's
 * width, from ww keeps it from sticking out at the far edge.
 */
const Cans = () => (
  <View style={styles.whole}>
    {cans.map(({ start, ms, phase }) => (
      <Loop
        key={phase}
        from={{ translateY: 0, rotate: 0 }}
        to={{ translateY: hh + 40, rotate: 360 }}
        ms={ms}
        phase={phase}
        style={[styles.can, { start: start * (ww - 28) }]}
      >
        <Image source={ImageAssets.can_s} style={styles.picture} />
      </Loop>
    ))}
  </View>
);

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  glow: { width: '100%', height: '100%', resizeMode: 'stretch' },
  // Out of view without animations.
  can: { position: 'absolute', top: -40 },
  picture: { width: 28, height: 28, resizeMode: 'contain' },
});
