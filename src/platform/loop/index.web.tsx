import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { elementOf } from '../elementOf';
import { movementWanted } from '../movement';
import { keyframe } from '../movement/Pose';
import type { LoopProps } from './types';

/**
 * Slow movements look the same with 30 frames a second, and need half of the battery. All loops change in step, so that
 * nothing is drawn in between.
 */
const PICTURE_MS = 1_000 / 30;
const SLOW_MS = 1_500;

/** The browser moves it; for members who want no movement it stands still. */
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
  const view = useRef<View>(null);
  const start = useEffectEvent((node: HTMLElement) => {
    const pictures = Math.round(ms / PICTURE_MS);
    const isSlow = ms >= SLOW_MS;
    const duration = isSlow ? pictures * PICTURE_MS : ms;
    const easing = swings ? 'ease-in-out' : falls ? 'ease-in' : 'linear';
    const animation = node.animate(
      [from, to].map((pose) => ({ ...keyframe(pose), easing })),
      {
        duration,
        iterations: Number.POSITIVE_INFINITY,
        direction: swings ? 'alternate' : 'normal',
        easing: isSlow ? `steps(${pictures})` : 'linear',
      },
    );
    const begin = Number(document.timeline.currentTime) - phase * duration * (swings ? 2 : 1);
    animation.startTime = isSlow ? Math.round(begin / PICTURE_MS) * PICTURE_MS : begin;
    return animation;
  });
  useLayoutEffect(() => {
    if (!movementWanted()) return;
    const node = elementOf(view.current);
    const animation = start(node);
    // Without `swings` it leaves its place and returns: the parent is watched.
    const rest = restUnseen((!swings && node.parentElement) || node, animation);
    return () => {
      rest();
      animation.cancel();
    };
  }, [swings]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}

/**
 * Pauses hidden loops, above all on covered screens, which the browser would have to move itself. They continue in step
 * with the others.
 */
function restUnseen(node: HTMLElement, animation: Animation) {
  let began: CSSNumberish | null = null;
  const watcher = new IntersectionObserver((entries) => {
    const isSeen = entries.at(-1)?.isIntersecting;
    if (isSeen && began !== null) {
      animation.startTime = began;
      began = null;
    } else if (!isSeen && began === null) {
      began = animation.startTime;
      animation.pause();
    }
  });
  watcher.observe(node);
  return () => watcher.disconnect();
}
