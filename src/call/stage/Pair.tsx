/*
 * Places two portraits on a stage and glides them to the poses of the current scene. Poses are
 * shares of `reach`, so the same scene fits a stage of another height. The scene also decides
 * which effects are mounted: ringing dots, the bloom and time ring of a talk, the heart between
 * the two, the celebration or the breaking heart. Changing `scene` is therefore all a caller does
 * to move on; `from` matters for where the faces set out.
 */
import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Glide } from '@/platform/glide';
import { lively } from '@/platform/glide/types';
import { isRightToLeft } from '@/platform/lang';
import { Loop } from '@/platform/loop';
import { Pressable } from '@/platform/pressable';
import { Entering } from '@/ui/dialogs/Entrance';
import { Icon } from '@/ui/Icon';
import { joint } from './components/joint';
import { Parting } from './components/Parting';
import { Portrait } from './components/Portrait';
import { Bloom, Lights } from './components/StageLights';
import { TimeRing } from './components/TimeRing';
import { useSpeakers } from './components/useSpeakers';
import { Glow, Joy } from './Joy';
import { EMBER, ROSE, VIOLET } from './lights';
import { faceSize, type Pose, type Scene, type SceneName, scenes } from './scenes';

interface PairProps {
  scene: SceneName;
  /** Half of the stage's height. */
  reach: number;
  /** The initial positions of the two. */
  from?: Scene;
  me?: ImageSourcePropType;
  partner?: ImageSourcePropType;
  /**
   * Decorates the partner's portrait; mine gets none.
   */
  badge?: ImageSourcePropType;
  /**
   * Draws the remaining share of the talk's time at each change; `isLate` in the last minute. Missing without a limit.
   */
  time?: (draw: (remaining: number, isLate?: boolean) => ReactNode) => ReactNode;
  /** The partner is the caller. */
  isCalled?: boolean;
  /** Opens more about the partner. Screen readers use the page's button for it. */
  openMore?: () => void;
}

/** The faces of both, which move between scenes. */
export function Pair({
  scene,
  reach,
  from = scenes.alone,
  me,
  partner,
  badge,
  time,
  isCalled = false,
  openMore,
}: PairProps) {
  // Voices light up a portrait in the talking scene alone, because both flags are combined with
  // `isTalking` below.
  const { isMine, isTheirs } = useSpeakers();
  const size = faceSize(reach);
  const isTalking = scene === 'talking';
  // Wider than the face, so the ring needs a negative margin to stay centred on it: a face of 100
  // gives a ring of 117 and a margin of -8.5.
  const ring = size * 1.17;
  // Later children lie over earlier ones: the lights at the bottom, then my face over the
  // partner's, and the heart and Joy on top. The time ring comes before the portrait for the same
  // reason. With `isCalled` the dots get the phases 0.64, 0.82 and 1 instead of 1, 0.82 and 0.64,
  // which turns their run round.
  return (
    <View style={styles.stage}>
      <Lights scene={scene} reach={reach} />
      {scene === 'friends' && <Glow reach={reach} />}
      {scene === 'meeting' && <Ringing reach={reach} isBack={isCalled} />}
      {isTalking && <Bloom reach={reach} />}
      <Moving from={from.partner} to={scenes[scene].partner} reach={reach}>
        {isTalking && time && (
          <Entering
            entrance={{ animate: { opacity: 0, scale: 1.25 }, duration: 600, delay: 250 }}
            settles
            style={{ ...styles.ring, width: ring, height: ring, margin: (size - ring) / 2 }}
          >
            {time((remaining, isLate) => (
              <TimeRing size={ring} left={remaining} colour={isLate ? ROSE : EMBER} />
            ))}
          </Entering>
        )}
        <Pressable aria-hidden tabIndex={-1} disabled={!openMore} onPress={openMore}>
          <Portrait
            source={partner}
            badge={badge}
            size={size}
            colour={VIOLET}
            isSpeaking={isTalking && isTheirs}
          />
        </Pressable>
      </Moving>
      <Moving from={from.me} to={scenes[scene].me} reach={reach}>
        <Portrait source={me} size={size} colour={EMBER} isSpeaking={isTalking && isMine} />
      </Moving>
      {(scene === 'deciding' || scene === 'friends') && <Heart isFull={scene === 'friends'} />}
      {scene === 'friends' && <Joy reach={reach} />}
      {scene === 'refused' && <Parting />}
    </View>
  );
}

interface MovingProps {
  from: Pose;
  to: Pose;
  reach: number;
  children: ReactNode;
}

/** Moves its content to each new position. */
function Moving({ from, to, reach, children }: MovingProps) {
  // Must be the same size that Pair gives the portrait, or the face would sit off the centre of
  // its box.
  const size = faceSize(reach);
  // `start` follows the reading direction by itself, but `translateX` doesn't, so the sign is
  // turned here. With a reach of 130, an x of 0.5 moves the face by 65, or by -65 from right to
  // left.
  const side = isRightToLeft() ? -reach : reach;
  // Turns shares into pixels; the rest of the pose, such as the scale, goes on unchanged.
  const placed = ({ x, y, ...pose }: Pose) => ({
    ...pose,
    translateX: x * side,
    translateY: y * reach,
  });
  // The margin of half a face puts the face's centre on the stage's centre, so a pose with x and y
  // of 0 is exactly in the middle.
  return (
    <Glide
      from={placed(from)}
      to={placed(to)}
      ms={800}
      curve={lively}
      style={[styles.person, { width: size, height: size, margin: -size / 2 }]}
    >
      {children}
    </Glide>
  );
}

/** Dots running towards the called one. */
const Ringing = ({ reach, isBack }: { reach: number; isBack: boolean }) => (
  <View style={[styles.person, styles.way, { marginStart: -reach * 0.25, gap: reach * 0.07 }]}>
    {[0, 1, 2].map((place) => (
      <Loop
        key={place}
        from={{ opacity: 0.15, scale: 0.8 }}
        to={{ opacity: 1, scale: 1.15 }}
        ms={480}
        swings
        phase={isBack ? 0.64 + place * 0.18 : 1 - place * 0.18}
        style={styles.step}
      />
    ))}
  </View>
);

/** The heart, full for friends. */
const Heart = ({ isFull }: { isFull: boolean }) => (
  <Entering
    entrance={{ animate: { opacity: 0, scale: 0.4 }, duration: 400, delay: 300 }}
    settles
    style={joint}
  >
    <Loop
      key={String(isFull)}
      from={{ scale: 0.92 }}
      to={{ scale: 1.1 }}
      ms={isFull ? 360 : 900}
      swings
    >
      <Icon name="icon_heart" size={30} color={isFull ? ROSE : '#FFB3CD'} />
    </Loop>
  </Entering>
);

/**
 * The stage covers its whole parent, yet `box-none` lets presses beside the faces through while
 * the partner's face still takes its own.
 */
const styles = StyleSheet.create({
  stage: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  person: { position: 'absolute', top: '50%', start: '50%' },
  ring: { position: 'absolute', top: 0, start: 0 },
  way: { flexDirection: 'row', alignItems: 'center', marginTop: -4 },
  step: { width: 7, height: 7, borderRadius: 7, backgroundColor: EMBER },
});
