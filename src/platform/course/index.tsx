/*
 * Turns a pose function into an animation on the native side. One time value runs from 0 to 1, and
 * the style is interpolated from poses sampled at the shared moments. Without movement the time
 * stays at `still`, so the same interpolations give a fixed pose.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { movementWanted } from '../movement';
import { type Pose, rest } from '../movement/Pose';
import { type CourseProps, moments } from './types';

/** Plays a movement once, without the app's own thread, and stays at its end. */
export function Course({ at, ms, still, style, children }: CourseProps) {
  const time = useRef(new Animated.Value(movementWanted() ? 0 : still)).current;
  useEffect(() => {
    if (!movementWanted()) return;
    // Linear, since the sampled poses already hold the pace; another easing would distort it.
    const movement = Animated.timing(time, {
      toValue: 1,
      duration: ms,
      easing: Easing.linear,
      useNativeDriver: true,
    });
    movement.start();
    return () => movement.stop();
  }, [time, ms]);

  // Built once, on the first render: a later `at` has no effect.
  const [pose] = useState(() => {
    const poses = moments.map((moment) => ({ ...rest, ...at(moment) }));
    const along = (name: keyof Pose) =>
      time.interpolate({ inputRange: moments, outputRange: poses.map((one) => one[name]) });
    const turn = time.interpolate({
      inputRange: moments,
      outputRange: poses.map(({ rotate }) => `${rotate}deg`),
    });
    return {
      opacity: along('opacity'),
      transform: [
        { translateX: along('translateX') },
        { translateY: along('translateY') },
        { rotate: turn },
        { scale: along('scale') },
        { scaleY: along('scaleY') },
      ],
    };
  });
  return <Animated.View style={[style, pose]}>{children}</Animated.View>;
}
