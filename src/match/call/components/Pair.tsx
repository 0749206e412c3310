import { type ReactNode, useEffect, useRef } from 'react';
import {
  Animated,
  type ImageSourcePropType,
  Pressable,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Portrait } from '@/call/Portrait';
import { useSpeakers } from '@/call/useSpeakers';
import { isRightToLeft } from '@/platform/lang';
import { Loop } from '@/platform/loop';
import { movementWanted } from '@/platform/movement';
import { Entering } from '@/ui/dialogs/Entrance';
import { Icon } from '@/ui/Icon';
import { lit } from '@/ui/lit';
import { EMBER, ROSE, VIOLET } from './lights';
import { type Pose, poseOf, type SceneName } from './scenes';
import { TimeRing } from './TimeRing';

interface PairProps {
  scene: SceneName;
  /** Half of the stage's height. */
  reach: number;
  me: ImageSourcePropType;
  partner?: ImageSourcePropType;
  badge?: ImageSourcePropType;
  /** The part of the talk's time that is left; none where there is no limit. */
  timeLeft?: number;
  /** The last minute. */
  isLate: boolean;
  /** What a press on the partner's picture opens. */
  more?: { text: string; open: () => void };
}

/** The member and the partner on their way to each other. */
export function Pair({ scene, reach, me, partner, badge, timeLeft, isLate, more }: PairProps) {
  const { isMine, isTheirs } = useSpeakers();
  const size = reach * 0.95;
  const isTalking = scene === 'talking';
  const ring = size * 1.17;
  return (
    <View style={styles.stage}>
      <Lights scene={scene} reach={reach} />
      {scene === 'meeting' && <Ringing reach={reach} />}
      {isTalking && <Bloom reach={reach} />}
      <Moving pose={poseOf(scene, 'partner')} reach={reach} size={size} isLate>
        {isTalking && timeLeft !== undefined && (
          <Entering
            entrance={{ animate: { opacity: 0, scale: 1.25 }, duration: 600, delay: 250 }}
            settles
            style={{ ...styles.ring, width: ring, height: ring, margin: (size - ring) / 2 }}
          >
            <TimeRing size={ring} left={timeLeft} colour={isLate ? ROSE : EMBER} />
          </Entering>
        )}
        <Pressable
          role={more && 'button'}
          aria-label={more?.text}
          disabled={!more}
          onPress={more?.open}
        >
          <Portrait
            source={partner}
            badge={badge}
            size={size}
            colour={VIOLET}
            isSpeaking={isTalking && isTheirs}
          />
        </Pressable>
      </Moving>
      <Moving pose={poseOf(scene, 'me')} reach={reach} size={size}>
        <Portrait source={me} size={size} colour={EMBER} isSpeaking={isTalking && isMine} />
      </Moving>
      {(scene === 'deciding' || scene === 'friends') && <Heart isFull={scene === 'friends'} />}
    </View>
  );
}

interface MovingProps {
  pose: Pose;
  reach: number;
  size: number;
  /** Comes from outside at first. */
  isLate?: boolean;
  children: ReactNode;
}

/** Goes to its place, and from one place to the next. */
function Moving({ pose, reach, size, isLate = false, children }: MovingProps) {
  const { x, y, scale, opacity = 1 } = pose;
  const start = poseOf('alone', isLate ? 'partner' : 'me');
  const place = useRef({
    x: new Animated.Value(start.x),
    y: new Animated.Value(start.y),
    scale: new Animated.Value(start.scale),
    opacity: new Animated.Value(start.opacity ?? 1),
  }).current;
  useEffect(() => {
    const aims = { x, y, scale, opacity };
    const movements = (Object.keys(aims) as (keyof typeof aims)[]).map((name) =>
      movementWanted()
        ? Animated.spring(place[name], {
            toValue: aims[name],
            stiffness: 70,
            damping: 13,
            useNativeDriver: true,
          })
        : Animated.timing(place[name], { toValue: aims[name], duration: 0, useNativeDriver: true }),
    );
    const movement = Animated.parallel(movements);
    movement.start();
    return () => movement.stop();
  }, [place, x, y, scale, opacity]);

  const side = isRightToLeft() ? -reach : reach;
  return (
    <Animated.View
      style={[
        styles.person,
        { width: size, height: size, margin: -size / 2, opacity: place.opacity },
        {
          transform: [
            { translateX: Animated.multiply(place.x, side) },
            { translateY: Animated.multiply(place.y, reach) },
            { scale: place.scale },
          ],
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}

const around = (size: number) => ({ width: size, height: size, margin: -size / 2 });

/** The light in which they stand: warm while they are together. */
const Lights = ({ scene, reach }: { scene: SceneName; reach: number }) => (
  <>
    <View style={[styles.person, around(reach * 6.4), dusk]} />
    <Glow isOn={scene !== 'parted'} light={warm} size={reach * 4.4} />
    <Glow isOn={scene === 'friends'} light={joy} size={reach * 5} />
  </>
);

function Glow({ isOn, light, size }: { isOn: boolean; light: ViewStyle; size: number }) {
  const opacity = useRef(new Animated.Value(isOn ? 1 : 0)).current;
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: isOn ? 1 : 0,
      duration: 900,
      useNativeDriver: true,
    }).start();
  }, [opacity, isOn]);
  return <Animated.View style={[styles.person, around(size), light, { opacity }]} />;
}

/** A call on its way from one to the other. */
const Ringing = ({ reach }: { reach: number }) => (
  <View style={[styles.person, styles.way, { marginStart: -reach * 0.25, gap: reach * 0.07 }]}>
    {[0, 1, 2].map((place) => (
      <Loop
        key={place}
        from={{ opacity: 0.15, scale: 0.8 }}
        to={{ opacity: 1, scale: 1.15 }}
        ms={480}
        swings
        phase={1 - place * 0.18}
        style={styles.step}
      />
    ))}
  </View>
);

/** The moment in which they hear each other for the first time. */
const Bloom = ({ reach }: { reach: number }) =>
  movementWanted() && [0, 160].map((delay) => <Fading key={delay} reach={reach} delay={delay} />);

function Fading({ reach, delay }: { reach: number; delay: number }) {
  const way = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const movement = Animated.timing(way, {
      toValue: 1,
      duration: 1_300,
      delay,
      useNativeDriver: true,
    });
    movement.start();
    return () => movement.stop();
  }, [way, delay]);
  return (
    <Animated.View
      style={[
        styles.person,
        styles.bloom,
        around(reach * 3),
        {
          opacity: way.interpolate({ inputRange: [0, 0.1, 1], outputRange: [0, 0.9, 0] }),
          transform: [{ scale: way.interpolate({ inputRange: [0, 1], outputRange: [0.2, 1.3] }) }],
        },
      ]}
    />
  );
}

const Heart = ({ isFull }: { isFull: boolean }) => (
  <View style={[styles.person, styles.heart]}>
    <Loop
      key={String(isFull)}
      from={{ scale: 0.92 }}
      to={{ scale: 1.1 }}
      ms={isFull ? 360 : 900}
      swings
    >
      <Icon name="icon_heart" size={34} color={isFull ? ROSE : 'rgba(255,107,160,0.5)'} />
    </Loop>
  </View>
);

const dusk = lit('radial-gradient(circle, #8A3FA05C, #6F3A8A33 40%, #3A2A6A00 68%)');
const warm = lit('radial-gradient(circle, #FF9F7066, #F0476C3D 32%, #8A3FA000 66%)');
const joy = lit('radial-gradient(circle, #FFD9B08C, #FF6BA052 34%, #8A3FA000 68%)');

const styles = StyleSheet.create({
  stage: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  person: { position: 'absolute', top: '50%', start: '50%' },
  ring: { position: 'absolute', top: 0, start: 0 },
  way: { flexDirection: 'row', alignItems: 'center', marginTop: -4 },
  step: { width: 7, height: 7, borderRadius: 7, backgroundColor: EMBER },
  bloom: { borderRadius: 999, borderWidth: 3, borderColor: '#FFE3C7' },
  heart: {
    width: 60,
    height: 60,
    margin: -30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: 'rgb(10,10,12)',
  },
});
