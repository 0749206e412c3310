/*
 * Turns one touch into either a tap or a lift, moves and a drop. A timer started on touch decides:
 * if it fires the finger drags, and if the finger slips first the timer is cancelled.
 */
import { useEffect, useRef, useState } from 'react';
import { PanResponder } from 'react-native';

const HOLD_MS = 300;
/** A finger that moves farther than this is scrolling. */
const SLIP = 8;

interface Hold {
  onLift: () => void;
  onMove: (dx: number, dy: number) => void;
  onDrop: () => void;
  onTap: () => void;
}

/** Tells a tap from a long press that drags something. */
export function useHold(hold: Hold) {
  // The responder is created once, so it reaches the current callbacks through this ref.
  const latest = useRef(hold);
  latest.current = hold;
  const [{ handlers, end }] = useState(() => {
    let lifting: ReturnType<typeof setTimeout> | undefined;
    let isLifted = false;
    function lift() {
      isLifted = true;
      latest.current.onLift();
    }
    function end() {
      clearTimeout(lifting);
      if (isLifted) latest.current.onDrop();
      isLifted = false;
    }
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onShouldBlockNativeResponder: () => false,
      // Once lifted, the touch isn't handed over, or a scrolling list could take the drag away.
      onPanResponderTerminationRequest: () => !isLifted,
      onPanResponderGrant: () => {
        lifting = setTimeout(lift, HOLD_MS);
      },
      onPanResponderMove: (_, { dx, dy }) => {
        // A move of 6 and 8 is 10 away and cancels the lift; 3 and 4 is 5 and doesn't.
        if (isLifted) latest.current.onMove(dx, dy);
        else if (Math.hypot(dx, dy) > SLIP) clearTimeout(lifting);
      },
      onPanResponderRelease: (_, { dx, dy }) => {
        // Must come before `end`, which resets `isLifted`; otherwise a drop would also count as a
        // tap.
        if (!isLifted && Math.hypot(dx, dy) <= SLIP) latest.current.onTap();
        end();
      },
      onPanResponderTerminate: end,
    });
    return { handlers: panHandlers, end };
  });
  // Unmounting stops the timer and drops what is still lifted.
  useEffect(() => end, [end]);
  return handlers;
}
