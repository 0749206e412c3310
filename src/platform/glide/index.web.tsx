/*
 * The style holds the pose `to` from the first render, and the browser does the moving: a later
 * change of `to` runs as a CSS transition, a start from `from` as one animation on mount. Both
 * share the curve and the duration, which is 0 when no movement is wanted; `delay` holds for the
 * animation alone.
 */
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View, type ViewStyle } from 'react-native';
import { elementOf } from '../elementOf';
import { movementWanted } from '../movement';
import { keyframe } from '../movement/Pose';
import { type GlideProps, settling } from './types';

/** The browser moves it; for members who want no movement it jumps. */
export function Glide({ to, from, ms, delay, curve = settling, style, children }: GlideProps) {
  const view = useRef<View>(null);
  const easing = `cubic-bezier(${curve})`;
  const duration = movementWanted() ? ms : 0;
  // The empty last keyframe stands for the view's own style, so the animation ends at `to`;
  // `backwards` shows `from` during the delay.
  const come = useEffectEvent((node: Partial<HTMLElement>) => {
    // jsdom has no animations.
    if (from) node.animate?.([keyframe(from), {}], { duration, delay, easing, fill: 'backwards' });
  });
  // A layout effect runs before the browser paints, so the view does not flash at `to` first.
  useLayoutEffect(() => come(elementOf(view.current)), []);
  const way = {
    transitionProperty: 'opacity, transform',
    transitionDuration: `${duration}ms`,
    transitionTimingFunction: easing,
  };
  return (
    <View ref={view} style={[style, keyframe(to), way as ViewStyle]}>
      {children}
    </View>
  );
}
