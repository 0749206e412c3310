/*
 * Draws a track with two draggable thumbs and reports each change to the owner, which keeps the
 * chosen pair. The measured width turns values into offsets along the track, and the length of one
 * step turns finger travel back into values. A thumb only works out the value it wants from a
 * drag, a key or a screen reader's action. `move` then rounds and bounds that value and passes on
 * a new pair.
 */
import { useRef, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { isRightToLeft } from '@/platform/lang';

export type Range = readonly [from: number, to: number];

interface RangeSliderProps {
  /** What is chosen, for screen readers. */
  label: string;
  /** The ends of the track, in whole steps. */
  bounds: Range;
  value: Range;
  onChange: (value: Range) => void;
}

const THUMB = 28;

/** Two thumbs on one track. */
export function RangeSlider({ label, bounds: [first, last], value, onChange }: RangeSliderProps) {
  const [width, setWidth] = useState(0);
  // A thumb's edge can travel the width less one thumb: 272 points on a slider of 300. The width
  // is 0 until the first layout, and the minimum of 1 keeps the step above zero, because drags are
  // divided by it.
  const way = Math.max(1, width - THUMB);
  // With bounds of 18 and 98 and a way of 272, the value 38 stands at 20 / 80 * 272 = 68 points.
  // The two bounds must differ, or this divides by zero.
  const place = (at: number) => ((at - first) / (last - first)) * way;
  const move = (thumb: 0 | 1, to: number) => {
    const bounded = Math.min(last, Math.max(first, Math.round(to)));
    // A drag calls this for every small movement, and many of them round to the value already
    // chosen. Those are dropped here, so the owner hears only of whole steps.
    if (bounded !== value[thumb]) onChange(thumb ? [value[0], bounded] : [bounded, value[1]]);
  };
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.slider}>
      <View style={styles.track} />
      <View
        style={[
          styles.track,
          styles.chosen,
          { start: place(value[0]) + THUMB / 2, width: place(value[1]) - place(value[0]) },
        ]}
      />
      {([0, 1] as const).map((thumb) => (
        <Thumb
          key={thumb}
          label={label}
          value={value[thumb]}
          bounds={[first, last]}
          start={place(value[thumb])}
          step={way / (last - first)}
          onMove={(to) => move(thumb, to)}
        />
      ))}
    </View>
  );
}

interface ThumbProps {
  label: string;
  value: number;
  bounds: Range;
  start: number;
  /** How far the finger goes for one step. */
  step: number;
  onMove: (to: number) => void;
}

const keys: Readonly<Record<string, number>> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
};

function Thumb({ label, value, bounds: [first, last], start, step, onMove }: ThumbProps) {
  // The pan responder is created once and would keep the props of the first drawing. It reads them
  // through this ref, which is refreshed each time the thumb is drawn.
  const latest = useRef({ value, step, onMove });
  latest.current = { value, step, onMove };
  // The value at the moment of touch. `dx` counts from the start of the gesture, so it must be
  // added to this and not to the current value, which would count the same distance again.
  const held = useRef(value);
  const [finger] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        held.current = latest.current.value;
      },
      onPanResponderMove: (_, { dx }) => {
        // Finger travel in steps: with a step of 3.4 points, 34 points are 10 steps. From right to
        // left, values grow towards the left, so the sign turns.
        const way = (isRightToLeft() ? -dx : dx) / latest.current.step;
        latest.current.onMove(held.current + way);
      },
    }),
  );
  const nudge = (by: number) => onMove(value + by);
  const onKeyDown = ({ key }: { key: string }) => key in keys && nudge(keys[key] ?? 0);
  return (
    <View
      {...finger.panHandlers}
      // Browsers move it by the arrow keys as well.
      {...({ onKeyDown } as object)}
      role="slider"
      tabIndex={0}
      aria-label={label}
      aria-valuenow={value}
      aria-valuemin={first}
      aria-valuemax={last}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        nudge(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      style={[styles.touch, { start: start - (touch - THUMB) / 2 }]}
    >
      <View style={styles.thumb} />
    </View>
  );
}

const { touch, olBlue, surface, radius } = getTheme();
const styles = StyleSheet.create({
  slider: { height: touch, justifyContent: 'center' },
  track: {
    position: 'absolute',
    start: THUMB / 2,
    end: THUMB / 2,
    height: 4,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  chosen: { end: undefined, backgroundColor: olBlue },
  touch: {
    position: 'absolute',
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
  thumb: {
    width: THUMB,
    height: THUMB,
    borderRadius: radius.round,
    backgroundColor: 'white',
    boxShadow: '0 2px 8px rgba(0,0,0,0.5)',
  },
});
