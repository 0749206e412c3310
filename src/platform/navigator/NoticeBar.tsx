/*
 * Shows one notice at the upper or lower edge and lets it go by itself or by a swipe. Entrance and
 * swipe move the same animated offset, where 0 is the resting place. Closing goes through the
 * navigator with the notice's own id, so a late timer can't close a newer notice.
 */
import { useEffect, useRef } from 'react';
import { Animated, type LayoutChangeEvent, PanResponder, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { movementWanted } from '../movement';
import { type Entry, placeOf } from './layers';
import { dispatch, TRANSITION_MS } from './navigator';
import { RegisteredScreen } from './RegisteredScreen';
import type { NoticeOptions } from './types';

const SWIPE = 24;
const HIDDEN = 120;

interface NoticeBarProps {
  entry: Entry<NoticeOptions>;
  /** Reports the height that the screens must make free, or 0. */
  onRoom: (height: number) => void;
}

/** A notice at the edge of the screen. It slides in from there, and is swiped back. */
export function NoticeBar({ entry, onRoom }: NoticeBarProps) {
  const { screen, passProps, autoDismissTimerSec, dismissWithSwipe = true } = entry.options;
  const { makesRoom } = entry.options;
  const place = placeOf(entry.options);
  // The sign of the way out. Multiplied by it, a movement towards the edge is positive in both
  // places: at the top, dy = -30 gives 30, which is more than SWIPE.
  const outwards = place === 'top' ? -1 : 1;
  const insets = useSafeAreaInsets();
  // Without movement the bar starts in its place, and the timing below has no distance to cover.
  const offset = useRef(new Animated.Value(movementWanted() ? outwards * HIDDEN : 0)).current;

  useEffect(() => {
    Animated.timing(offset, {
      toValue: 0,
      duration: TRANSITION_MS,
      useNativeDriver: true,
    }).start();
  }, [offset]);

  useEffect(() => {
    // Without a time, or with 0, the notice stays until something else closes it.
    if (!autoDismissTimerSec) return;
    const timer = setTimeout(
      () => dispatch({ type: 'dismissNotice', id: entry.id }),
      autoDismissTimerSec * 1000,
    );
    return () => clearTimeout(timer);
  }, [autoDismissTimerSec, entry.id]);

  useEffect(() => {
    // Gives the room back when the notice goes. A notice that makes no room must not report 0, or
    // it would take away the room of another.
    if (makesRoom) return () => onRoom(0);
  }, [makesRoom, onRoom]);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => onRoom(nativeEvent.layout.height);

  const swipe = useRef(
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dy }) => dismissWithSwipe && dy * outwards > 4,
      // Follows the finger outwards only; an inward movement leaves the bar at 0.
      onPanResponderMove: (_, { dy }) => offset.setValue(outwards * Math.max(0, dy * outwards)),
      onPanResponderRelease: (_, { dy }) => {
        if (dy * outwards > SWIPE) dispatch({ type: 'dismissNotice', id: entry.id });
        else Animated.spring(offset, { toValue: 0, useNativeDriver: true }).start();
      },
    }),
  ).current;

  return (
    <Animated.View
      {...swipe.panHandlers}
      onLayout={makesRoom ? measure : undefined}
      style={[
        styles.bar,
        place === 'top' ? { top: insets.top } : { bottom: insets.bottom },
        { transform: [{ translateY: offset }] },
      ]}
    >
      <RegisteredScreen id={entry.id} name={screen} passProps={passProps} isOptional />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', start: 0, end: 0, pointerEvents: 'box-none' },
});
