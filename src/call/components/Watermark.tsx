/*
 * Draws a faint text that starts at the middle and jumps to a random place every five seconds.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useInterval } from '@/core/useInterval';
import { isIOS } from '@/platform/os';
import { windowSize } from '@/platform/window';

const MOVE_MS = 5_000;

/**
 * A whole number from `from` up to, but not including, `to`. An empty or negative range gives
 * `from`: a text wider than the screen starts at 0.
 */
const random = (from: number, to: number) =>
  from + Math.floor(Math.random() * Math.max(1, to - from));

/** The member's id, to identify recordings. It wanders, so that it can't be cropped. */
export function Watermark({ text }: { text: string }) {
  const [width, setWidth] = useState(0);
  const [place, setPlace] = useState<{ top: number | '50%'; start: number | '50%' }>({
    top: '50%',
    start: '50%',
  });
  // Waits for the measured width, which keeps the text inside the right edge. On a screen 800 high
  // and 360 wide, a text 100 wide gets a top from 201 to 599 and a start from 0 to 259.
  useInterval(
    () => {
      const screen = windowSize();
      setPlace({
        top: random(Math.ceil(screen.height / 4) + 1, Math.floor((3 * screen.height) / 4)),
        start: random(0, screen.width - width),
      });
    },
    width > 0 ? MOVE_MS : undefined,
  );
  return (
    <Text
      aria-hidden
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.mark, place]}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    fontSize: 24,
    color: 'white',
    opacity: isIOS ? 0.2 : 0.3,
    textShadowColor: 'rgba(0,0,0,0.8)',
    textShadowRadius: 3,
  },
});
