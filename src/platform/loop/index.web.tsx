import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { elementOf } from '../elementOf';
import { movementWanted } from '../movement';
import { keyframe } from '../movement/Pose';
import type { LoopProps } from './types';

/** The browser moves it by itself; for members who want no movement it stands still. */
export function Loop({ from, to, ms, swings = false, phase = 0, style, children }: LoopProps) {
  const view = useRef<View>(null);
  const start = useEffectEvent((node: HTMLElement) => {
    const animation = node.animate([from, to].map(keyframe), {
      duration: ms,
      iterations: Number.POSITIVE_INFINITY,
      direction: swings ? 'alternate' : 'normal',
      easing: swings ? 'ease-in-out' : 'linear',
    });
    animation.currentTime = phase * ms * (swings ? 2 : 1);
    return animation;
  });
  useLayoutEffect(() => {
    if (!movementWanted()) return;
    const node = elementOf(view.current);
    const animation = start(node);
    const rest = restUnseen(node, animation);
    return () => {
      rest();
      animation.cancel();
    };
  }, []);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}

/**
 * What nobody sees rests, on a covered screen above all: there the browser would have to move it by hand. It goes on
 * where it would be by then, in step with the others.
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
