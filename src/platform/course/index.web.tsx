/*
 * Samples the pose function into keyframes and hands them to the browser's own animation when the
 * view mounts. Without movement the pose at `still` becomes a plain style instead.
 */
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { elementOf } from '../elementOf';
import { movementWanted } from '../movement';
import { keyframe } from '../movement/Pose';
import { type CourseProps, moments } from './types';

/** Plays a movement once, in the browser alone, and stays at its end. */
export function Course({ at, ms, still, style, children }: CourseProps) {
  const view = useRef<View>(null);
  const go = useEffectEvent((node: HTMLElement) =>
    node.animate(
      moments.map((moment) => keyframe(at(moment))),
      { duration: ms, fill: 'forwards' },
    ),
  );
  // Before the first paint, or the children would flash up without their first pose.
  useLayoutEffect(() => {
    if (movementWanted()) go(elementOf(view.current));
  }, []);
  return (
    <View ref={view} style={[style, !movementWanted() && keyframe(at(still))]}>
      {children}
    </View>
  );
}
