import { useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { movementWanted } from '../movement';
import type { LoopProps } from './types';

/** Moves while it is shown, without the app's own thread. For members who want no movement it stands still. */
export function Loop({
  from,
  to,
  ms,
  swings = false,
  falls = false,
  phase = 0,
  style,
  children,
}: LoopProps) {
  const time = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    if (!movementWanted()) return;
    const animation = Animated.loop(
      Animated.timing(time, {
        toValue: 1,
        duration: swings ? ms * 2 : ms,
        easing: Easing.linear,
        useNativeDriver: true,
      }),
    );
    animation.start();
    return () => animation.stop();
  }, [time, ms, swings]);

  const course = swings ? swing(phase) : run(phase % 1);
  const between = (start = 1, end = 1) =>
    time.interpolate({
      inputRange: course.map(([moment]) => moment),
      outputRange: course.map(([, done]) => start + (end - start) * (falls ? done ** 1.7 : done)),
    });
  /** A full turn ends where the next one begins. */
  const turned = (start = 0, end = 0) =>
    time.interpolate({
      inputRange: [0, 1],
      outputRange: [phase, 1 + phase].map((way) => `${start + (end - start) * way}deg`),
    });
  const { opacity, ...moves } = from;
  const transform = Object.entries(moves).map(([name, start]) => ({
    [name]: (name === 'rotate' ? turned : between)(start, to[name as keyof typeof moves]),
  }));
  const moving = { transform: transform as never, opacity: between(opacity, to.opacity) };
  return <Animated.View style={[style, movementWanted() && moving]}>{children}</Animated.View>;
}

const STEPS = Array.from({ length: 25 }, (_, step) => step / 24);

/** The share of the way that is done at some moments of a turn. */
type Course = readonly (readonly [moment: number, done: number])[];

const swing = (phase: number): Course =>
  STEPS.map((moment) => [moment, (1 - Math.cos((moment + phase) * 2 * Math.PI)) / 2]);

/** Jumps back to the beginning at the end, without a visible way back. */
function run(phase: number): Course {
  const end = 1 - phase;
  const steps = STEPS.map(
    (moment) => [moment, moment < end ? moment + phase : moment - end] as const,
  );
  return [
    ...steps.filter(([moment]) => moment < end),
    [end, 1],
    [end, 0],
    ...steps.filter(([moment]) => moment > end),
  ];
}
