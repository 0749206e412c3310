/*
 * Plays the meeting of two faces as one timeline: they draw apart, collide, spring back and
 * settle, while a glow, two waves, sparks and a heart go off around the collision. The caller's
 * `ms` and `still` go to each Course alike, and the curves below are tuned to one another on that
 * common scale from 0 to 1. `shown` comes from outside and sets the opacity of the faces and
 * hearts, so the caller decides how these come and go.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Course } from '@/platform/course';
import { isRightToLeft } from '@/platform/lang';
import { Icon } from '@/ui/Icon';
import { lit } from '@/ui/lit';
import { along, middle } from '../along';
import { EMBER, ROSE, VIOLET } from '../lights';
import { faceSize, scenes } from '../scenes';
import { joint } from './joint';

/** How long it all takes, and where it stands for members who want no movement. */
interface Timing {
  ms: number;
  still: number;
}

interface MeetingProps extends Timing {
  reach: number;
  /**
   * The first face stands at the start side and the second at the end side. A missing one becomes
   * a plain disc, EMBER for the first and VIOLET for the second.
   */
  faces: readonly (ImageSourcePropType | undefined)[];
  /** How much is seen of the two at each moment. */
  shown: (moment: number) => number;
}

/** They draw back and run into each other; where they touch, a heart springs up and scatters its light. */
export const Meeting = ({ reach, faces, shown, ...timing }: MeetingProps) => (
  <>
    <Course
      {...timing}
      at={(moment) => ({ opacity: shine(moment), scale: spread(moment) })}
      style={[middle(reach * 3.2), glow]}
    />
    {[0, 0.07].map((late) => (
      <Course
        key={late}
        {...timing}
        at={(moment) => ({ opacity: flash(moment - late), scale: widen(moment - late) })}
        style={[middle(reach * 1.2), styles.wave]}
      />
    ))}
    {([-1, 1] as const).map((side, index) => {
      // `translateX` ignores the reading direction, so the sides are swapped by hand. At a reach
      // of 100 and a distance of 0.66, the first face stands at -66, or at 66 from right to left.
      const direction = isRightToLeft() ? -side : side;
      const size = faceSize(reach);
      return (
        <Course
          key={side}
          {...timing}
          at={(moment) => ({
            opacity: shown(moment),
            translateX: direction * reach * apart(moment),
            scale: large(moment),
          })}
          style={middle(size)}
        >
          {faces[index] ? (
            <Image source={faces[index]} style={styles.face} />
          ) : (
            <View style={[styles.face, { backgroundColor: side < 0 ? EMBER : VIOLET }]} />
          )}
        </Course>
      );
    })}
    {sparks.map((spark) => (
      <Spark key={spark.angle} {...timing} {...spark} reach={reach * spark.reach} />
    ))}
    <Course
      {...timing}
      at={(moment) => ({ opacity: shown(moment) * joining(moment) })}
      style={joint}
    />
    <Course
      {...timing}
      at={(moment) => ({ opacity: shown(moment), scale: beat(moment) })}
      style={[middle(reach * 0.6), styles.heart]}
    >
      <Icon name="icon_heart" size={reach * 0.6} color={ROSE} />
    </Course>
  </>
);

/**
 * Fades in the ground of the lasting heart while the big one shrinks onto it, and is multiplied by
 * `shown` so that it can't outlast the faces.
 */
const joining = along([0.86, 0], [0.92, 1]);
const shine = along([0.18, 0], [0.28, 1], [0.85, 0.7], [0.98, 0]);
const spread = along([0.18, 0.3], [0.34, 1.1], [1, 1.25]);
/**
 * Starts at 0.24, the moment when `apart` is smallest; the waves have to leave just as the faces
 * touch.
 */
const flash = along([0.24, 0], [0.27, 0.9], [0.6, 0]);
const widen = along([0.24, 0.3], [0.6, 2.3]);
/** From where they decided to where they stay. */
const [before, after] = [scenes.deciding.partner, scenes.friends.partner];
/**
 * The distance of each face from the centre: out to 0.66, in to 0.28 for the collision, a rebound
 * to 0.47, then the final place. Both faces use the partner's x, one of them negated, so the ends
 * join up with the scenes only while the two poses mirror each other.
 */
const apart = along([0, before.x], [0.14, 0.66], [0.24, 0.28], [0.32, 0.47], [0.42, after.x]);
/**
 * Shares its moments with `apart`, so the faces are small when far apart and largest at the
 * collision. Change both together.
 */
const large = along(
  [0, before.scale],
  [0.14, 0.82],
  [0.24, 1.06],
  [0.32, 0.97],
  [0.42, after.scale],
);
/**
 * A scale of 0 hides the heart until 0.22, since its opacity follows `shown` and may already be
 * full by then. After 0.92 it keeps 0.28.
 */
const beat = along(
  [0.22, 0],
  [0.3, 1.35],
  [0.36, 0.92],
  [0.42, 1.06],
  [0.54, 1],
  [0.59, 1.14],
  [0.65, 1],
  [0.77, 1],
  [0.82, 1.14],
  [0.84, 1],
  // It becomes the one that stays between them.
  [0.92, 0.28],
);

interface SparkProps extends Timing {
  /** Degrees, clockwise from above. */
  angle: number;
  reach: number;
  size: number;
  colour: string;
  isHeart: boolean;
}

/**
 * Place 3 gets the angle 77.1, the reach 0.86 + 0.48 = 1.34, the size 9 and VIOLET, and is a disc;
 * even places become hearts, drawn 6 larger.
 */
const sparks = Array.from({ length: 14 }, (_, place) => ({
  angle: (place * 360) / 14 + (place % 3) * 7,
  reach: 0.86 + (place % 4) * 0.16,
  size: 9 + (place % 3) * 5,
  colour: [EMBER, ROSE, '#FFE3C7', VIOLET][place % 4] ?? EMBER,
  isHeart: place % 2 === 0,
}));

/**
 * Sparks stay invisible until 0.26, shortly after the collision, so their waiting at the centre
 * isn't seen.
 */
const glowing = along([0.26, 0], [0.29, 1], [0.6, 1], [0.85, 0]);
const flying = along([0.26, 0], [0.52, 1], [0.85, 1.06]);
/** They fall a little before they go out. */
const falling = along([0.52, 0], [0.85, 34]);
const growing = along([0.26, 0.2], [0.4, 1.2], [0.85, 0.7]);

function Spark({ angle, reach, size, colour, isHeart, ...timing }: SparkProps) {
  // At a reach of 134, an angle of 77.1 degrees gives an x of about 131 and a y of about -24, so
  // this spark flies to the right and slightly up.
  const radians = (angle * Math.PI) / 180;
  // Less far down and up, where the words are.
  const [x, y] = [Math.sin(radians) * reach, -Math.cos(radians) * reach * 0.8];
  return (
    <Course
      {...timing}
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

const glow = lit('radial-gradient(circle, #FFC9A0AA, #FF6BA066 34%, #FF6BA000 68%)');
const styles = StyleSheet.create({
  wave: { borderWidth: 3, borderColor: '#FFE3C7', borderRadius: 999 },
  face: { width: '100%', height: '100%', borderRadius: 999, borderWidth: 3, borderColor: 'white' },
  heart: { alignItems: 'center', justifyContent: 'center' },
  spark: { ...middle(0), overflow: 'visible', alignItems: 'center', justifyContent: 'center' },
});
