import { StyleSheet, View } from 'react-native';

interface VoiceBarsProps {
  /** Gives each voice its own shape. */
  name: string;
  count: number;
  /** The share that has been heard, from 0 to 1. */
  progress: number;
}

const LOWEST = 0.2;

/** Invented heights that look like speech. The real loudness is unknown before the voice is loaded. */
function heightsOf(name: string, count: number): number[] {
  let state = [...name].reduce((sum, letter) => (31 * sum + letter.charCodeAt(0)) >>> 0, 7);
  return Array.from({ length: count }, (_, place) => {
    state = (1_664_525 * state + 1_013_904_223) >>> 0;
    const syllable = 0.6 + 0.4 * Math.sin(place * 1.1 + (state % 3));
    return LOWEST + (1 - LOWEST) * syllable * (0.4 + (0.6 * state) / 2 ** 32);
  });
}

/** The shape of a voice. The heard part is bright. */
export const VoiceBars = ({ name, count, progress }: VoiceBarsProps) => (
  <View aria-hidden style={styles.bars}>
    {heightsOf(name, count).map((height, place) => (
      <View
        // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place
        key={place}
        style={[
          styles.bar,
          { height: `${100 * height}%` },
          place < progress * count && styles.heard,
        ]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  bars: {
    flex: 1,
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  bar: { width: 3, borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.5)' },
  heard: { backgroundColor: 'white' },
});
