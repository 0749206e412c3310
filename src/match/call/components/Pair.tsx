/*
 * Draws the stage with both portraits and moves them as the scene changes. Pair picks a pose for
 * each person by scene; Moving animates from wherever that person is to the new pose. Poses are in
 * parts of reach, so the same ones fit a stage of any height. Lights, time ring and heart come and
 * go with the scene, and the speaking marks count during the talk alone.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native';
import { Portrait } from '@/call/Portrait';
import { useSpeakers } from '@/call/useSpeakers';
import { isRightToLeft } from '@/platform/lang';
import { Loop } from '@/platform/loop';
import { movementWanted } from '@/platform/movement';
import { Entering } from '@/ui/dialogs/Entrance';
import { Icon } from '@/ui/Icon';
import { EMBER, ROSE, VIOLET } from './lights';
import { Bloom, Lights } from './StageLights';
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
  // The ring is wider than the portrait and centred on it by a negative margin: a reach of 200
  // gives a size of 190, a ring of 222.3 and a margin of -16.15.
  const ring = size * 1.17;
  // Later children lie on top, so the member covers the partner and the heart covers both. The
  // ring sits inside the partner's Moving and travels along. Its check is for undefined, because a
  // timeLeft of 0 is a valid, used-up ring.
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
  /**
   * x and y are parts of reach, measured from the middle of the stage. A pose without opacity is
   * fully visible.
   */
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
  // Matters on the first render only, since the ref below keeps its first values. Here isLate
  // picks the partner's starting pose; it is not the isLate of Pair, which means the last minute.
  const start = poseOf('alone', isLate ? 'partner' : 'me');
  // Kept in a ref so that the values survive a new render and the next movement starts from the
  // present place.
  const place = useRef({
    x: new Animated.Value(start.x),
    y: new Animated.Value(start.y),
    scale: new Animated.Value(start.scale),
    opacity: new Animated.Value(start.opacity ?? 1),
  }).current;
  // Depends on the numbers and not on the pose object, so an equal pose in a new object starts
  // nothing. The cleanup stops the running movement before another takes over the same values.
  useEffect(() => {
    const aims = { x, y, scale, opacity };
    // Aims and place must have the same names, as each aim looks up its value by name. The spring
    // is damped lightly enough to overshoot a little; where movement is not wanted, a duration of
    // 0 jumps to the aim.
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

  // The start edge follows the reading direction but translateX does not, so it is turned by hand:
  // with a reach of 200, an x of 0.5 means 100, or -100 in right-to-left.
  const side = isRightToLeft() ? -reach : reach;
  // The style person puts a corner at the middle of the stage, and the margin of minus half the
  // size brings the centre there. Shifts stand before scale, so they are not scaled along.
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

/**
 * The key mounts a new Loop when isFull changes, so the beat starts afresh at 360 ms instead of
 * 900.
 */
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

/**
 * With box-none the stage covers its whole parent yet lets presses through wherever no child takes
 * them. The margin of heart is half its width, negative, to centre it.
 */
const styles = StyleSheet.create({
  stage: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  person: { position: 'absolute', top: '50%', start: '50%' },
  ring: { position: 'absolute', top: 0, start: 0 },
  way: { flexDirection: 'row', alignItems: 'center', marginTop: -4 },
  step: { width: 7, height: 7, borderRadius: 7, backgroundColor: EMBER },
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
