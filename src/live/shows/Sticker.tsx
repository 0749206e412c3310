/*
 * Lets everybody drag the host's sticker within the stage. The layer's measured size goes to
 * usePull, which keeps the position and returns the handlers for the animated view. StickerPicture
 * gets the isPulled flag, so that the end of a drag doesn't count as a press.
 */
import { useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { isRightToLeft } from '@/platform/lang';
import { useScene } from '../room/useScene';
import { useStageForm } from '../seats/stageForm';
import { isLow } from '../state/lowScreen';
import { HEIGHT, StickerPicture, WIDTH } from './components/StickerPicture';

/** From here on it is a drag. */
const SLIP = 2;

/** The host's sticker, which everybody can move out of the way. */
export default function Sticker() {
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const { place, isPulled, panHandlers } = usePull(room);
  const isOnSeats = useScene() === 'seats';
  const form = useStageForm();
  // It would cover a face.
  if (isLow || (isOnSeats && form !== 'above')) return null;
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)} style={styles.layer}>
      <Animated.View
        {...panHandlers}
        style={[styles.place, { transform: place.getTranslateTransform() }]}
      >
        <StickerPicture isPulled={isPulled} />
      </Animated.View>
    </View>
  );
}

/** Follows the finger within the stage, and stays where it is dropped. */
function usePull({ width, height }: { width: number; height: number }) {
  const [place] = useState(() => new Animated.ValueXY());
  const isPulled = useRef(false);
  const last = useRef({ x: 0, y: 0 });
  const reach = useRef({ x: 0, y: 0 });
  // The responder below is created once, so it reads the limits from this ref, which each render
  // renews. A layer 300 wide leaves 300 - 109 = 191 to move; before the first layout it is 0 and
  // the sticker can't move.
  reach.current = { x: Math.max(0, width - WIDTH), y: Math.max(0, height - HEIGHT) };
  const [{ panHandlers }] = useState(() => {
    const within = (value: number, end: number) =>
      Math.min(Math.max(value, Math.min(0, end)), Math.max(0, end));
    // The sticker rests at the line's end, so x runs from -191 to 0, or from 0 to 191 from right
    // to left. From -100, a pull of -120 would give -220 and stops at -191.
    const moved = (dx: number, dy: number) => ({
      x: within(last.current.x + dx, isRightToLeft() ? reach.current.x : -reach.current.x),
      y: within(last.current.y + dy, reach.current.y),
    });
    const rest = (dx: number, dy: number) => {
      // Keeps the limited position, so the next drag starts where the sticker is seen.
      last.current = moved(dx, dy);
      // The flag falls a turn later, so a press reported right after the release still finds it
      // set.
      setTimeout(() => {
        isPulled.current = false;
      });
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx }) => Math.abs(dx) > SLIP,
      // Otherwise the list of rooms below would swipe.
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        isPulled.current = true;
      },
      onPanResponderMove: (_, { dx, dy }) => place.setValue(moved(dx, dy)),
      onPanResponderRelease: (_, { dx, dy }) => rest(dx, dy),
      onPanResponderTerminate: (_, { dx, dy }) => rest(dx, dy),
    });
  });
  return { place, isPulled, panHandlers };
}

const { space } = getTheme();
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, margin: space.s, pointerEvents: 'box-none' },
  place: {
    position: 'absolute',
    end: 0,
    top: 0,
    // Browsers would scroll instead.
    ...({ touchAction: 'none' } as object),
  },
});
