import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { isRightToLeft } from '@/platform/lang';
import { movementWanted } from '@/platform/movement';
import { Icon } from '@/ui/Icon';
import { lit } from '@/ui/lit';
import { textStyles } from '@/ui/textStyles';
import { EMBER, ROSE, VIOLET } from './components/lights';

interface FriendshipAnimationProps {
  isFriendship: boolean;
  /** The two it is about; without their pictures two lights meet. */
  faces?: readonly [ImageSourcePropType?, ImageSourcePropType?];
  /** When it makes way for what follows. */
  ms?: number;
  onEnd?: () => void;
}

const LENGTH_MS = 3_000;
/** Where it stands for members who want no movement. */
const STILL = 0.62;
const WIDTH = 250;
const HEIGHT = 410;

type Way = Animated.Value;
/** The values at moments of the whole way, from 0 to 1. */
const along = (way: Way, ...steps: readonly (readonly [moment: number, value: number])[]) =>
  way.interpolate({
    inputRange: steps.map(([moment]) => moment),
    outputRange: steps.map(([, value]) => value),
    extrapolate: 'clamp',
    easing: Easing.inOut(Easing.quad),
  });

/** Two people have become friends, or have not. Covers the screen until it has told so. */
export function FriendshipAnimation({
  isFriendship,
  faces = [],
  ms = 2_800,
  onEnd,
}: FriendshipAnimationProps) {
  const [isShown, setShown] = useState(true);
  const end = useEffectEvent(() => {
    setShown(false);
    onEnd?.();
  });
  useEffect(() => {
    const timer = setTimeout(() => end(), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  const way = useRef(new Animated.Value(movementWanted() ? 0 : STILL)).current;
  useEffect(() => {
    if (!movementWanted()) return;
    const movement = Animated.timing(way, {
      toValue: 1,
      duration: LENGTH_MS,
      easing: Easing.linear,
      useNativeDriver: true,
    });
    movement.start();
    return () => movement.stop();
  }, [way]);
  if (!isShown) return null;
  const last = ms / LENGTH_MS;
  return (
    <Animated.View
      style={[
        styles.cover,
        { opacity: along(way, [0, 0], [0.05, 1], [last - 0.08, 1], [last, 0]) },
      ]}
    >
      <View style={styles.scene}>
        {isFriendship ? <Meeting way={way} faces={faces} /> : <Parting way={way} />}
      </View>
      <Animated.Text
        role="status"
        style={[
          textStyles.large,
          styles.text,
          {
            opacity: along(way, [0.28, 0], [0.42, 1]),
            transform: [{ translateY: along(way, [0.28, 16], [0.42, 0]) }],
          },
        ]}
      >
        {isFriendship ? Strings.matchView_youBecomeFriend : Strings.matchStatusMatchFail}
      </Animated.Text>
    </Animated.View>
  );
}

interface MeetingProps {
  way: Way;
  faces: NonNullable<FriendshipAnimationProps['faces']>;
}

/** They come from both sides; where they touch, a heart springs up and scatters its light. */
const Meeting = ({ way, faces }: MeetingProps) => (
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

const Face = ({ way, side, source }: FaceProps) => {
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
  reach: number;
  size: number;
  colour: string;
  isHeart?: boolean;
}

const sparks: readonly SparkProps[] = Array.from({ length: 14 }, (_, place) => ({
  angle: (place * 360) / 14 + (place % 3) * 7,
  reach: 118 + (place % 4) * 22,
  size: 9 + (place % 3) * 5,
  colour: [EMBER, ROSE, '#FFE3C7', VIOLET][place % 4] ?? EMBER,
  isHeart: place % 2 === 0,
}));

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

/** A heart comes apart softly. */
function Parting({ way }: { way: Way }) {
  const direction = isRightToLeft() ? -1 : 1;
  return ([-1, 1] as const).map((side) => (
    <Animated.View
      key={side}
      style={[
        styles.half,
        side < 0 && { marginStart: -BROKEN / 2 },
        {
          opacity: along(way, [0, 0], [0.1, 1], [0.6, 1], [1, 0.25]),
          transform: [
            { translateX: along(way, [0.25, 0], [0.7, 26 * side * direction]) },
            { translateY: along(way, [0.25, 0], [1, 40]) },
            {
              rotate: way.interpolate({
                inputRange: [0.25, 0.7],
                outputRange: ['0deg', `${14 * side * direction}deg`],
                extrapolate: 'clamp',
              }),
            },
          ],
        },
      ]}
    >
      <View style={side > 0 && { marginStart: -BROKEN / 2 }}>
        <Icon name="icon_heart" size={BROKEN} color="#8F7FA8" />
      </View>
    </Animated.View>
  ));
}

const glow = lit('radial-gradient(circle, #FFC9A0AA, #FF6BA066 34%, #FF6BA000 68%)');
const BROKEN = 120;
const FACE = 108;
const middle = (size: number) =>
  ({
    position: 'absolute',
    top: '50%',
    start: '50%',
    width: size,
    height: size,
    margin: -size / 2,
  }) as const;
const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 2000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(8,5,12,0.93)',
  },
  scene: { width: WIDTH, height: HEIGHT },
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
  half: {
    position: 'absolute',
    top: '50%',
    start: '50%',
    width: BROKEN / 2,
    height: BROKEN,
    marginTop: -BROKEN / 2,
    overflow: 'hidden',
  },
  text: { position: 'absolute', bottom: '16%', start: 24, end: 24, textAlign: 'center' },
});
