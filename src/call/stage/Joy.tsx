/*
 * Draws the celebration as two layers, so that the caller can put the glow behind the faces and
 * the heart, waves and sparks in front of them. Each part runs its own Course with the same
 * duration, and the curves below turn the shared moment from 0 to 1 into opacity, scale and
 * offset. The parts keep step only through these moments, so shifting one curve means checking the
 * others. Sizes follow `reach`.
 */
import { StyleSheet, View } from 'react-native';
import { Course } from '@/platform/course';
import { gradientGround } from '@/ui/gradientGround';
import { Icon } from '@/ui/Icon';
import { along, middle } from './along';
import { EMBER, ROSE, VIOLET } from './lights';

/** The duration, and the final, empty frame, which stands for members who turned animations off. */
const course = { ms: 2_800, still: 1 };

/** The glow behind two new friends. */
export const Glow = ({ reach }: { reach: number }) => (
  <Course
    {...course}
    at={(moment) => ({ opacity: shine(moment), scale: spread(moment) })}
    style={[middle(reach * 3.2), glow]}
  />
);

/** A heart in the middle, with flying sparks. */
export const Joy = ({ reach }: { reach: number }) => (
  <View aria-hidden style={styles.layer}>
    {[0, 0.07].map((late) => (
      <Course
        key={late}
        {...course}
        at={(moment) => ({ opacity: flash(moment - late), scale: widen(moment - late) })}
        style={[middle(reach * 1.2), styles.wave]}
      />
    ))}
    {sparks.map((spark) => (
      <Spark key={spark.angle} {...spark} reach={reach * spark.reach} />
    ))}
    <Course
      {...course}
      at={(moment) => ({ opacity: seen(moment), scale: beat(moment) })}
      style={[middle(reach * 0.6), styles.heart]}
    >
      <Icon name="icon_heart" size={reach * 0.6} color={ROSE} />
    </Course>
  </View>
);

const shine = along([0.1, 0], [0.2, 1], [0.85, 0.7], [0.98, 0]);
const spread = along([0.1, 0.3], [0.26, 1.1], [1, 1.25]);
/**
 * The second wave reads this curve 0.07 later, about 196 ms. The negative moments this gives at
 * the start are harmless, since `along` holds its first value there.
 */
const flash = along([0.16, 0], [0.19, 0.9], [0.52, 0]);
const widen = along([0.16, 0.3], [0.52, 2.3]);
/**
 * Stays at 1 until the heart has finished shrinking at 0.93, and only then fades.
 */
const seen = along([0.12, 0], [0.14, 1], [0.93, 1], [0.96, 0]);
const beat = along(
  [0.12, 0.2],
  [0.22, 1.35],
  [0.28, 0.92],
  [0.34, 1.06],
  [0.46, 1],
  [0.51, 1.14],
  [0.57, 1],
  [0.72, 1],
  [0.77, 1.14],
  [0.8, 1],
  // Shrinks to the size of the heart that stays.
  [0.93, 0.28],
);

interface SparkProps {
  /** Degrees, clockwise from above. */
  angle: number;
  reach: number;
  size: number;
  colour: string;
  isHeart: boolean;
}

/**
 * Spread by arithmetic instead of chance, so each showing looks the same. Place 5 gets the angle
 * 128.6 + 14 = 142.6, the reach 0.86 + 0.16 = 1.02, the size 19 and ROSE, and is a disc because 5
 * is odd. The angles must stay distinct, as they serve as keys.
 */
const sparks = Array.from({ length: 14 }, (_, place) => ({
  angle: (place * 360) / 14 + (place % 3) * 7,
  reach: 0.86 + (place % 4) * 0.16,
  size: 9 + (place % 3) * 5,
  colour: [EMBER, ROSE, '#FFE3C7', VIOLET][place % 4] ?? EMBER,
  isHeart: place % 2 === 0,
}));

const glowing = along([0.18, 0], [0.21, 1], [0.52, 1], [0.8, 0]);
/**
 * The flight is nearly over at 0.44, just when `falling` sets in, so the sparks seem to lose their
 * force before they drop.
 */
const flying = along([0.18, 0], [0.44, 1], [0.8, 1.06]);
/** Sparks fall a little before they fade. */
const falling = along([0.44, 0], [0.8, 34]);
const growing = along([0.18, 0.2], [0.32, 1.2], [0.8, 0.7]);

function Spark({ angle, reach, size, colour, isHeart }: SparkProps) {
  // Zero degrees points up, hence sine for x and a negated cosine for y, which grows downwards.
  const radians = (angle * Math.PI) / 180;
  // Less far up and down, because of the texts.
  const [x, y] = [Math.sin(radians) * reach, -Math.cos(radians) * reach * 0.8];
  return (
    <Course
      {...course}
      at={(moment) => ({
        opacity: glowing(moment),
        translateX: x * flying(moment),
        translateY: y * flying(moment) + falling(moment),
        scale: growing(moment),
      })}
      style={styles.spark}
    >
      {isHeart ? (
        <Icon name="icon_heart" size={size + 6} color={colour} />
      ) : (
        <View style={{ width: size, height: size, borderRadius: size, backgroundColor: colour }} />
      )}
    </Course>
  );
}

const glow = gradientGround('radial-gradient(circle, #FFC9A0AA, #FF6BA066 34%, #FF6BA000 68%)');
/**
 * A spark's box has no size and lies at the centre, so its content overflows evenly round the
 * point that moves.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  wave: { borderWidth: 3, borderColor: '#FFE3C7', borderRadius: 999 },
  heart: { alignItems: 'center', justifyContent: 'center' },
  spark: { ...middle(0), overflow: 'visible', alignItems: 'center', justifyContent: 'center' },
});
