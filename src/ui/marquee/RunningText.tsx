import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useInterval } from '@/core/useInterval';
import { isRightToLeft } from '@/platform/lang';
import { Loop } from '@/platform/loop';
import { movementWanted } from '@/platform/movement';
import { runningWay } from './runningWay';

interface RunningTextProps {
  text: string;
  /**
   * The time for one run, from edge to edge. Without it the text is visible at once, and runs only if it is too long.
   */
  ms?: number;
  style?: StyleProp<TextStyle>;
  /** The background colour, and the same fully transparent, to fade the edges of the text. */
  ground?: readonly [string, string];
}

const MS_A_POINT = 25;
/** The time to read before the text starts to move. */
const STANDING_MS = 2_000;
/** The width of the faded edge. */
const EDGE = 16;

const widthOf =
  (keep: (width: number) => void) =>
  ({ nativeEvent }: LayoutChangeEvent) =>
    keep(nativeEvent.layout.width);

/** A line that runs through its place if it is too long. Without movement it is cut instead. */
export function RunningText({ text, ms, style, ground }: RunningTextProps) {
  const [place, setPlace] = useState(0);
  const [length, setLength] = useState(0);
  const [hasStood, setStood] = useState(ms !== undefined);
  useInterval(() => setStood(true), hasStood ? undefined : STANDING_MS);
  if (!movementWanted())
    return (
      <Text numberOfLines={2} style={[style, styles.still]}>
        {text}
      </Text>
    );
  const line = (
    <Text numberOfLines={1} onLayout={widthOf(setLength)} style={style}>
      {text}
    </Text>
  );
  const { from, beginning, to } = runningWay(text, place, length);
  const isMeasured = place > 0 && length > 0;
  const runs = isMeasured && hasStood && (ms !== undefined || length > place - EDGE);
  return (
    <View onLayout={widthOf(setPlace)} style={styles.place}>
      {runs ? (
        <Loop
          key={`${place} ${length}`}
          from={{ translateX: from }}
          to={{ translateX: to }}
          ms={ms ?? (place + length) * MS_A_POINT}
          phase={ms === undefined ? place / (place + length) : 0}
          style={styles.line}
        >
          {line}
        </Loop>
      ) : (
        <View
          style={[
            styles.line,
            { transform: [{ translateX: beginning }] },
            !isMeasured && styles.unseen,
          ]}
        >
          {line}
        </View>
      )}
      {/* A resting text fades only at its end. */}
      {ground && (runs || beginning !== 0) && <Edge colors={ground} style={styles.start} />}
      {ground && (runs || beginning === 0) && (
        <Edge colors={[ground[1], ground[0]]} style={styles.end} />
      )}
    </View>
  );
}

const Edge = (edge: { colors: readonly [string, string]; style: ViewStyle }) => {
  const [from, to] = isRightToLeft() ? [1, 0] : [0, 1];
  return <LinearGradient {...edge} start={{ x: from, y: 0 }} end={{ x: to, y: 0 }} />;
};

const edge = { position: 'absolute', top: 0, bottom: 0, width: EDGE } as const;
const styles = StyleSheet.create({
  start: { ...edge, start: 0 },
  end: { ...edge, end: 0 },
  still: { flex: 1 },
  place: { flex: 1, alignSelf: 'stretch', overflow: 'hidden' },
  // Wider than any line, so that the text gets its full width.
  line: {
    position: 'absolute',
    start: 0,
    width: 4_000,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
  },
  unseen: { opacity: 0 },
});
