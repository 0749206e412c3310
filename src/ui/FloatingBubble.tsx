/*
 * Lets a pressable bubble float over its parent and be dragged between resting places. The outer
 * component measures the area and holds the flag that tells a drag from a press; `Movable` turns
 * the gesture into a position and sets that flag. Positions are offsets from the middle of the
 * area, where the layout puts the bubble before it is moved.
 */
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import {
  Animated,
  PanResponder,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { isRightToLeft } from '@/platform/lang';
import { movementWanted } from '@/platform/movement';
import { Entering, growing } from './dialogs/Entrance';
import { nearest, restingPlaces } from './restingPlace';
import { Tappable } from './Tappable';

/**
 * A finger may slip this far and still press: 3 across and 2 down is about 3.6 and stays a press,
 * 3 and 3 is about 4.2 and starts a drag.
 */
const SLIP = 4;

interface FloatingBubbleProps {
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Leads back to something that goes on in the background. It can be dragged to another edge. */
export function FloatingBubble({ label, onPress, style, children }: FloatingBubbleProps) {
  // Unknown until the first layout. `Movable` waits for it, because it picks its starting place
  // only once, when it is created.
  const [size, setSize] = useState<{ width: number; height: number }>();
  const isDragged = useRef(false);
  return (
    <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)} style={styles.area}>
      {size && (
        <Movable {...size} isDragged={isDragged}>
          <Entering entrance={growing} settles>
            <Tappable
              aria-label={label}
              onPress={() => !isDragged.current && onPress()}
              style={style}
            >
              {children}
            </Tappable>
          </Entering>
        </Movable>
      )}
    </View>
  );
}

interface MovableProps {
  width: number;
  height: number;
  /** With a mouse the end of a drag also causes a click. */
  isDragged: RefObject<boolean>;
  children: ReactNode;
}

function Movable({ width, height, isDragged, children }: MovableProps) {
  const places = restingPlaces({ width, height });
  // The pan responder is created once and would keep the places of the first drawing. Through this
  // ref a release finds those for the current size.
  const latest = useRef(places);
  latest.current = places;
  const [position] = useState(() => {
    const { x = 0, y = 0 } = places[0] ?? {};
    return new Animated.ValueXY({ x: isRightToLeft() ? -x : x, y });
  });
  const [finger] = useState(() => {
    // Where the bubble was when the drag began. `dx` and `dy` count from the start of the gesture,
    // so each move is added to this and not to the last position.
    let from = { x: 0, y: 0 };
    function release(dx: number, dy: number) {
      const toValue = nearest({ x: from.x + dx, y: from.y + dy }, latest.current);
      if (movementWanted()) Animated.spring(position, { toValue, useNativeDriver: true }).start();
      else position.setValue(toValue);
      // The click after a drag arrives only after the release, so the flag is cleared a moment
      // later. Cleared at once, it would let the drag count as a press.
      setTimeout(() => {
        isDragged.current = false;
      });
    }
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > SLIP,
      onPanResponderGrant() {
        isDragged.current = true;
        // Catches a bubble that is still springing to its place, and continues from where it is.
        position.stopAnimation((value) => {
          from = value;
        });
      },
      onPanResponderMove: (_, { dx, dy }) => position.setValue({ x: from.x + dx, y: from.y + dy }),
      onPanResponderRelease: (_, { dx, dy }) => release(dx, dy),
      // When something else takes over the gesture, the bubble still moves to a resting place and
      // the flag is cleared.
      onPanResponderTerminate: (_, { dx, dy }) => release(dx, dy),
    });
  });
  useEffect(() => () => position.stopAnimation(), [position]);
  return (
    <Animated.View
      {...finger.panHandlers}
      style={{ transform: [{ translateX: position.x }, { translateY: position.y }] }}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
