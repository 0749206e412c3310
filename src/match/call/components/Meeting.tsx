/*
 * Plays the meeting of two faces as one timeline. A single animated way drives it all, and along
 * turns points on that way into opacity, shift and scale. The faces touch at about 0.24, the heart
 * springs up from 0.22, two waves follow, and from 0.26 the sparks fly out. Since these parts
 * share no other state, moving one moment means moving its neighbours by hand.
 */
import { Animated, Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { isRightToLeft } from '@/platform/lang';
import { Icon } from '@/ui/Icon';
import { lit } from '@/ui/lit';
import { along, middle, type Way } from './along';
import { EMBER, ROSE, VIOLET } from './lights';

interface MeetingProps {
  way: Way;
  /**
   * The first comes from the side where reading starts, the second from the other. A missing one
   * is replaced by a coloured disc.
   */
  faces: readonly (ImageSourcePropType | undefined)[];
}

/** They come from both sides; where they touch, a heart springs up and scatters its light. */
export const Meeting = ({ way, faces }: MeetingProps) => (
  <>
    <Animated.View
      style={[
        styles.glow,
        glow,
        {
          opacity: along(way, [0.18, 0], [0.3, 1], [1, 0.7]),
          transform: [{ scale: along(way, [0.18, 0.3], [0.36, 1.1], [1, 1.25]) }],
        },
      ]}
    />
    {[0, 0.07].map((late) => (
      <Animated.View
        key={late}
        style={[
          styles.wave,
          {
            opacity: along(way, [0.24 + late, 0], [0.27 + late, 0.9], [0.6 + late, 0]),
            transform: [{ scale: along(way, [0.24 + late, 0.3], [0.6 + late, 2.3]) }],
          },
        ]}
      />
    ))}
    {([-1, 1] as const).map((side, index) => (
      <Face key={side} way={way} side={side} source={faces[index]} />
    ))}
    {sparks.map((spark) => (
      <Spark key={spark.angle} way={way} {...spark} />
    ))}
    <Animated.View
      style={[
        styles.heart,
        {
          opacity: along(way, [0.22, 0], [0.25, 1]),
          transform: [
            {
              scale: along(
                way,
                ...([
                  [0.22, 0],
                  [0.31, 1.35],
                  [0.37, 0.92],
                  [0.43, 1.06],
                  [0.55, 1],
                  [0.6, 1.14],
                  [0.66, 1],
                  [0.78, 1],
                  [0.83, 1.14],
                  [0.89, 1],
                ] as const),
              ),
            },
          ],
        },
      ]}
    >
      <Icon name="icon_heart" size={84} color={ROSE} />
    </Animated.View>
  </>
);

interface FaceProps {
  way: Way;
  side: -1 | 1;
  source?: ImageSourcePropType;
}

/**
 * The faces come in on a diagonal, one from above and one from below. At 0.24 their centres are 88
 * apart, less than the width of 108, so they overlap; then they spring back to 120, which leaves a
 * gap of 12 at full size.
 */
const Face = ({ way, side, source }: FaceProps) => {
  // A transform is not mirrored with the layout, so right-to-left needs the sign turned here. The
  // vertical shift keeps side, as up and down do not change.
  const direction = isRightToLeft() ? -side : side;
  return (
    <Animated.View
      style={[
        styles.face,
        {
          opacity: along(way, [0, 0], [0.08, 1]),
          transform: [
            {
              translateX: along(
                way,
                [0, 190 * direction],
                [0.24, 44 * direction],
                [0.31, 60 * direction],
              ),
            },
            { translateY: along(way, [0, 70 * side], [0.24, 0]) },
            { scale: along(way, [0, 0.6], [0.24, 1], [0.29, 0.94], [0.4, 1]) },
          ],
        },
      ]}
    >
      {source ? (
        <Image source={source} style={styles.picture} />
      ) : (
        <View style={[styles.picture, { backgroundColor: side < 0 ? EMBER : VIOLET }]} />
      )}
    </Animated.View>
  );
};

interface SparkProps {
  /** Degrees, clockwise from above. */
  angle: number;
  /**
   * Distance from the middle at 0.52 of the way; the spark drifts 6 percent further sideways after
   * that.
   */
  reach: number;
  /**
   * Width of a disc; a heart is drawn 6 larger.
   */
  size: number;
  colour: string;
  isHeart?: boolean;
}

/**
 * The remainders vary the ring without chance, so it looks the same each time. Place 5 gets 128.6
 * + 14 = 142.6 degrees, a reach of 140, a size of 19, ROSE and a disc. The extra angle is at most
 * 14, less than the step of about 25.7, so the angles stay distinct, which their use as keys
 * requires.
 */
const sparks: readonly SparkProps[] = Array.from({ length: 14 }, (_, place) => ({
  angle: (place * 360) / 14 + (place % 3) * 7,
  reach: 118 + (place % 4) * 22,
  size: 9 + (place % 3) * 5,
  colour: [EMBER, ROSE, '#FFE3C7', VIOLET][place % 4] ?? EMBER,
  isHeart: place % 2 === 0,
}));

/**
 * Zero degrees points up and y grows downwards, hence the sine for x and the negative cosine for
 * y: 90 degrees gives x = reach and y = 0.
 */
function Spark({ way, angle, reach, size, colour, isHeart }: SparkProps & { way: Way }) {
  const radians = (angle * Math.PI) / 180;
  const x = Math.sin(radians) * reach;
  const y = -Math.cos(radians) * reach;
  return (
    <Animated.View
      style={[
        styles.spark,
        {
          opacity: along(way, [0.26, 0], [0.29, 1], [0.6, 1], [0.85, 0]),
          transform: [
            { translateX: along(way, [0.26, 0], [0.52, x], [0.85, x * 1.06]) },
            // They fall a little before they go out.
            { translateY: along(way, [0.26, 0], [0.52, y], [0.85, y + 34]) },
            { scale: along(way, [0.26, 0.2], [0.4, 1.2], [0.85, 0.7]) },
          ],
        },
      ]}
    >
      {isHeart ? (
        <Icon name="icon_heart" size={size + 6} color={colour} />
      ) : (
        <View style={{ width: size, height: size, borderRadius: size, backgroundColor: colour }} />
      )}
    </Animated.View>
  );
}

/**
 * The last stop is the same pink with no opacity, so the glow fades out without an edge.
 */
const glow = lit('radial-gradient(circle, #FFC9A0AA, #FF6BA066 34%, #FF6BA000 68%)');
/**
 * The shifts in Face are plain numbers that fit this width; a change here alters how far the faces
 * overlap.
 */
const FACE = 108;
const styles = StyleSheet.create({
  glow: middle(420),
  wave: { ...middle(170), borderWidth: 3, borderColor: '#FFE3C7', borderRadius: 999 },
  face: { ...middle(FACE), borderRadius: FACE },
  picture: {
    width: FACE,
    height: FACE,
    borderRadius: FACE,
    borderWidth: 4,
    borderColor: 'white',
  },
  heart: { ...middle(84), alignItems: 'center', justifyContent: 'center' },
  spark: { ...middle(0), overflow: 'visible', alignItems: 'center', justifyContent: 'center' },
});
