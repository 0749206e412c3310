/*
 * Draws a slider with one or two thumbs, depending on how many values it gets, and leaves the
 * values themselves to its owner. The measured width sets where a thumb stands and how far one
 * step is. Drags, keys and screen reader actions all end in `move`, which rounds, bounds and drops
 * what changes nothing. `onChange` thus runs during a movement, and `onEnd` when the finger or the
 * key lets go.
 */
import { useRef, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { isRightToLeft } from '@/platform/lang';
import { readerActions } from '@/platform/spoken';

/** The two ends, as integers. */
export type Range = readonly [from: number, to: number];

interface SliderProps<Values> {
  /** The name for screen readers. */
  label: string;
  bounds: Range;
  /** One for each thumb. */
  values: Values;
  /** Puts a value into words. */
  say?: (value: number) => string;
  onChange: (values: Values) => void;
  /** Runs when the thumb or the key is released. */
  onEnd?: () => void;
}

const THUMB = 28;

/** A slider, with two thumbs for a range. */
export function Slider<Values extends readonly [number] | Range>({
  label,
  bounds,
  values,
  say,
  onChange,
  onEnd,
}: SliderProps<Values>) {
  const [first, last] = bounds;
  const [width, setWidth] = useState(0);
  // Templates for the names of a range's thumbs, picked by the thumb's index and filled with the
  // label. A single thumb uses the plain label.
  const ends = [Strings.rangeFrom, Strings.rangeTo];
  // The thumb's own width is taken off, so that at the last value it still ends within the slider.
  // The minimum of 1 matters before the first layout, when the width is 0: a step of zero or less
  // would spoil the division in a drag.
  const way = Math.max(1, width - THUMB);
  // Gives the offset of a thumb's starting edge. With bounds of 0 and 9 and a way of 270, the
  // value 5 stands at 150. The bounds must differ, or this divides by zero.
  const place = (at: number) => ((at - first) / (last - first)) * way;
  // The coloured part begins at the first thumb of a range, but at the start of the track when
  // there is only one thumb.
  const from = values.length > 1 ? place(values[0]) : 0;
  // The last value is the upper end of a range and also the only value of a single slider, so one
  // expression serves both.
  const to = place(values.at(-1) ?? first);
  const move = (thumb: number, next: number) => {
    const bounded = Math.min(last, Math.max(first, Math.round(next)));
    // Copies the values with one replaced, because the owner's array is readonly. `map` forgets
    // how many there were, hence the cast below.
    const moved = values.map((value, place) => (place === thumb ? bounded : value));
    // Without this check, each small movement of a finger and each key pressed at a bound would
    // report an unchanged value.
    if (bounded !== values[thumb]) onChange(moved as unknown as Values);
  };
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.slider}>
      <View style={styles.track} />
      <View style={[styles.track, styles.chosen, { start: from + THUMB / 2, width: to - from }]} />
      {values.map((value, thumb) => (
        <Thumb
          // biome-ignore lint/suspicious/noArrayIndexKey: a thumb is known by its place
          key={thumb}
          label={values.length > 1 ? Strings.formatString(ends[thumb], label) : label}
          value={value}
          text={say?.(value) ?? String(value)}
          bounds={bounds}
          start={place(value)}
          step={way / (last - first)}
          onMove={(next) => move(thumb, next)}
          onEnd={onEnd}
        />
      ))}
    </View>
  );
}

interface ThumbProps {
  label: string;
  value: number;
  /** Phones would read a percentage instead. */
  text: string;
  bounds: Range;
  start: number;
  /** The distance of one step, in points. */
  step: number;
  /**
   * Takes a wish, not a final value: it may be a fraction or lie beyond the bounds, and the parent
   * corrects it.
   */
  onMove: (to: number) => void;
  onEnd?: () => void;
}

interface Key {
  key: string;
  preventDefault(): void;
}

function Thumb({ label, value, text, bounds, start, step, onMove, onEnd }: ThumbProps) {
  const [first, last] = bounds;
  // The pan responder lives as long as the thumb, but its handlers were made at the first drawing.
  // They read the current props from here; otherwise they would go on using the first `step`,
  // measured before the layout, and the first `onMove`.
  const latest = useRef({ value, step, onMove, onEnd });
  latest.current = { value, step, onMove, onEnd };
  // Where the drag began. `dx` is the whole distance since the touch, so each movement is added to
  // this fixed value: from 5, with a step of 30 points, a `dx` of 60 gives 7, however many events
  // it took.
  const held = useRef(value);
  const [finger] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        held.current = latest.current.value;
      },
      onPanResponderMove: (_, { dx }) => {
        // The screen's x grows to the right, but values grow to the left in right-to-left writing.
        const way = (isRightToLeft() ? -dx : dx) / latest.current.step;
        latest.current.onMove(held.current + way);
      },
      onPanResponderRelease: () => latest.current.onEnd?.(),
    }),
  );
  const nudge = (by: number) => onMove(value + by);
  const toRight = isRightToLeft() ? -1 : 1;
  // Maps each key to the value it leads to, not to a distance, so that Home and End fit in. Left
  // and right follow the direction of writing, while up always raises and down always lowers. At a
  // bound the result may lie one step outside, which `move` puts right.
  const keys: Readonly<Record<string, number>> = {
    ArrowLeft: value - toRight,
    ArrowRight: value + toRight,
    ArrowDown: value - 1,
    ArrowUp: value + 1,
    Home: first,
    End: last,
  };
  function onKeyDown(event: Key) {
    const next = keys[event.key];
    // Other keys, such as Tab, keep their usual effect in the browser.
    if (next === undefined) return;
    // Prevents scrolling.
    event.preventDefault();
    onMove(next);
  }
  // A key held down repeats `onKeyDown` but is released once, so `onEnd` runs once for the whole
  // movement. Keys that don't move the thumb don't count.
  const onKeyUp = ({ key }: Key) => key in keys && onEnd?.();
  return (
    <View
      {...finger.panHandlers}
      // In browsers the arrow keys move it, too.
      {...({ onKeyDown, onKeyUp } as object)}
      accessible
      accessibilityRole="adjustable"
      tabIndex={0}
      aria-label={label}
      aria-valuenow={value}
      aria-valuemin={first}
      aria-valuemax={last}
      aria-valuetext={text}
      accessibilityActions={readerActions('increment', 'decrement')}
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
