/*
 * Drives the vertical place of a panel through one animated value, and tells in `restsAt` where it
 * stands when nothing moves it. A change of `snapTo` starts a spring; a finger stops the running
 * one, drags the value, and on release `settle` chooses the next place. From the start of a
 * movement until its spring has finished, `restsAt` is undefined.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, PanResponder } from 'react-native';
import { movementWanted } from '@/platform/movement';
import { isIOS } from '@/platform/os';
import { PanelStatus } from './PanelStatus';
import { dragged, type SnapPoints, settle } from './snapping';

/** The screen below has come to rest by then. */
const FIRST_MOVE_MS = 1000;
/** A shorter way is a press on what the panel holds. */
const DRAG_DISTANCE = 6;

interface PanelPositionOptions {
  snapTo?: PanelStatus;
  points: SnapPoints;
  start: number;
  onSnap?: (index: PanelStatus) => void;
  onDrag?: (event: { y: number }) => void;
}

/** The panel's place: it follows `snapTo`, and on an iPhone the finger as well. */
export function usePanelPosition({ snapTo, points, start, onSnap, onDrag }: PanelPositionOptions) {
  const y = useRef(new Animated.Value(start)).current;
  const [restsAt, setRestsAt] = useState<number | undefined>(start);

  function moveTo(index: PanelStatus, speed = 0) {
    const toValue = points[index];
    if (!movementWanted()) {
      y.setValue(toValue);
      return setRestsAt(toValue);
    }
    setRestsAt(undefined);
    // Speeds come in points a millisecond and the spring takes points a second, so 0.6 becomes
    // 600. An interrupted spring isn't `finished`, and so can't report a place it never reached.
    Animated.spring(y, {
      toValue,
      velocity: speed * 1000,
      stiffness: 260,
      damping: 30,
      useNativeDriver: true,
    }).start(({ finished }) => finished && setRestsAt(toValue));
  }

  const follow = useEffectEvent(() => moveTo(snapTo ?? PanelStatus.Dismiss));
  useEffect(() => {
    const timer = setTimeout(() => follow(), FIRST_MOVE_MS);
    return () => clearTimeout(timer);
  }, []);
  // Equals `snapTo` on mount, so the effect below leaves the first move to the timer.
  const asked = useRef(snapTo);
  useEffect(() => {
    if (asked.current === snapTo) return;
    asked.current = snapTo;
    follow();
  }, [snapTo]);

  const place = useRef({ from: start, now: start }).current;
  const handlers = {
    grant() {
      setRestsAt(undefined);
      // A drag counts from where the spring was caught: stopped at 400, a pull of 50 leads to 450.
      y.stopAnimation((value) => {
        place.from = value;
        place.now = value;
      });
    },
    move(distance: number) {
      place.now = dragged(place.from, distance);
      y.setValue(place.now);
      onDrag?.({ y: place.now });
    },
    release(speed: number) {
      const index = settle(place.now, speed, points);
      moveTo(index, speed);
      onSnap?.(index);
    },
  };
  // The responder is created once; through this ref it reaches the `points` and callbacks of the
  // latest render.
  const latest = useRef(handlers);
  latest.current = handlers;
  const pan = useRef(
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        isIOS && Math.abs(dy) > DRAG_DISTANCE && Math.abs(dy) > Math.abs(dx),
      onPanResponderGrant: () => latest.current.grant(),
      onPanResponderMove: (_, { dy }) => latest.current.move(dy),
      onPanResponderRelease: (_, { vy }) => latest.current.release(vy),
      // A gesture that another responder takes over settles as if let go without speed.
      onPanResponderTerminate: () => latest.current.release(0),
    }),
  ).current;

  return { y, restsAt, panHandlers: pan.panHandlers };
}
