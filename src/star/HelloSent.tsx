/*
 * Shows a waving icon once at the bottom of its parent and then removes itself. `flying` turns the
 * progress into a pose, while a separate timer ends the animation. Both use `MS`, so that the icon
 * has faded when the view goes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInterval } from '@/core/useInterval';
import { Course } from '@/platform/course';
import { Icon } from '@/ui/Icon';
import { ember } from '@/ui/light';

const MS = 1_600;
const WAVES = 3;
/** Rises, waves and flies away. */
const flying = (moment: number) => {
  // The first 15% bring the icon in and the last 25% take it out. At 0.075 `coming` is 0.5:
  // opacity 0.5, scale 0.8, 30 below its place. At 0.5 it is upright and fully visible, which
  // suits the still picture.
  const coming = Math.min(1, moment / 0.15);
  const going = Math.max(0, (moment - 0.75) / 0.25);
  return {
    opacity: coming * (1 - going),
    scale: 0.6 + 0.4 * coming + 0.3 * going,
    translateY: 60 * (1 - coming) - 160 * going,
    rotate: 18 * Math.sin(moment * WAVES * 2 * Math.PI),
  };
};

/**
 * The animation of a sent hello, which ignores presses. For members who want no movement it stands still for the same
 * time.
 */
export function HelloSent({ onEnd }: { onEnd?: () => void }) {
  const [isOver, setOver] = useState(false);
  function end() {
    setOver(true);
    onEnd?.();
  }
  // Without a delay once it is over, since an interval would otherwise go on calling `onEnd`.
  useInterval(end, isOver ? undefined : MS);
  if (isOver) return null;
  return (
    <View aria-hidden style={styles.layer}>
      <Course at={flying} ms={MS} still={0.5}>
        <View style={styles.light}>
          <Icon name="icon_hello" size={96} color="#FFD9B8" />
        </View>
      </Course>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    height: 440,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  light: { width: 280, height: 280, alignItems: 'center', justifyContent: 'center', ...ember },
});
