/*
 * Keeps a picture's shift and scale in animated values, so that following a finger needs no React
 * render. Whenever a finger comes or goes, the present pose and grip are recorded; a move computes
 * the new pose from that record, and the release looks for a double tap.
 */
import { useState } from 'react';
import { Animated, type GestureResponderEvent } from 'react-native';
import { hh, ww } from '@/core/Theme';
import { movementWanted } from '@/platform/movement';
import { runningTime } from '@/platform/runningTime';

const NEAREST = 4;
const NEAR = 2.5;
const MOVE_MS = 250;
/** The maximum time and distance between the taps of a double tap. */
const TAPS_MS = 300;
const TAPS_APART = 40;

const whole = { x: 0, y: 0, scale: 1 };

/** The position and distance of the fingers. */
function gripOf({ nativeEvent: { touches } }: GestureResponderEvent) {
  const [{ pageX: x, pageY: y } = { pageX: 0, pageY: 0 }, other] = touches;
  // With one finger the width is 1 before and after, so `follow` leaves the scale as it is.
  if (!other) return { x, y, width: 1 };
  const width = Math.hypot(other.pageX - x, other.pageY - y) || 1;
  return { x: (x + other.pageX) / 2, y: (y + other.pageY) / 2, width };
}

/** Limits the movement to the enlarged picture. */
const within = (way: number, scale: number, side: number) => {
  // At scale 2.5 a side of 400 becomes 1000, so the picture may move 300 either way. Up to scale 1
  // it stays in the middle.
  const room = (Math.max(0, scale - 1) * side) / 2;
  return Math.min(room, Math.max(-room, way));
};

function createZoom() {
  const way = new Animated.ValueXY();
  const scale = new Animated.Value(1);
  let pose = whole;
  /** The picture's pose when the current fingers touched it. */
  let start = { pose, grip: { x: 0, y: 0, width: 1 } };
  let tap = { x: 0, y: 0, at: 0 };

  const grip = (event: GestureResponderEvent) => {
    // Also runs when one of two fingers is lifted. Otherwise the picture would jump, as the grip
    // moves from their middle to the finger that is left.
    start = { pose, grip: gripOf(event) };
  };
  function follow(event: GestureResponderEvent) {
    const { x, y, width } = gripOf(event);
    // Limited only upwards: the picture may shrink below 1 under the fingers, and `release` brings
    // it back.
    const size = Math.min(NEAREST, (start.pose.scale * width) / start.grip.width);
    pose = {
      x: within(start.pose.x + x - start.grip.x, size, ww),
      y: within(start.pose.y + y - start.grip.y, size, hh),
      scale: size,
    };
    way.setValue(pose);
    scale.setValue(size);
  }
  function settle(next: typeof whole) {
    // Set at once, so a touch during the animation starts from its goal.
    pose = next;
    const how = { duration: movementWanted() ? MOVE_MS : 0, useNativeDriver: true };
    Animated.timing(way, { toValue: { x: next.x, y: next.y }, ...how }).start();
    Animated.timing(scale, { toValue: next.scale, ...how }).start();
  }
  function release({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
    const last = tap;
    tap = { x, y, at: runningTime() };
    if (tap.at - last.at < TAPS_MS && Math.hypot(x - last.x, y - last.y) < TAPS_APART) {
      // Once the clock is past TAPS_MS, a third quick tap then begins a new pair instead of
      // forming one with the second.
      tap.at = 0;
      settle(pose.scale > 1 ? whole : { ...whole, scale: NEAR });
    } else if (pose.scale < 1) settle(whole);
  }

  return {
    transform: [...way.getTranslateTransform(), { scale }],
    fingers: {
      onStartShouldSetResponder: () => true,
      onResponderStart: grip,
      onResponderEnd: grip,
      onResponderMove: follow,
      onResponderRelease: release,
      onResponderTerminate: release,
    },
  };
}

/** Zooms a picture with two fingers or a double tap. One finger moves it then. */
export const useZoom = () => useState(createZoom)[0];
