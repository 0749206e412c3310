import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { movementWanted } from '../movement';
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
    const animation = start(view.current as unknown as HTMLElement);
    return () => animation.cancel();
  }, []);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}

const keyframe = ({
  opacity = 1,
  scale = 1,
  scaleY = 1,
  translateY = 0,
  rotate = 0,
}: LoopProps['from']) => ({
  opacity,
  transform: `translateY(${translateY}px) rotate(${rotate}deg) scale(${scale}, ${scale * scaleY})`,
});
