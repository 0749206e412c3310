/*
 * Draws four bars and lights as many as the latest AudioQuality event reports. The value is local
 * state that starts at 0, so the bars stay grey until an event arrives.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useEvent } from '@/core/useEvent';

const BARS = [1, 2, 3, 4];
const GOOD = '#43D05B';
/**
 * Lit bars share one colour, chosen by the quality: 2 lights two bars in amber, while 3 finds no
 * entry here and lights three in GOOD.
 */
const colours: { readonly [quality: number]: string } = {
  1: getTheme().olRed,
  2: 'rgb(255, 186, 54)',
};

/** The quality of the connection, drawn like a phone's reception. */
export function AudioQuality() {
  const [quality, setQuality] = useState(0);
  useEvent('AudioQuality', ({ value }) => setQuality(value));
  return (
    <View aria-hidden style={styles.bars}>
      {BARS.map((bar) => (
        <View
          key={bar}
          style={[
            styles.bar,
            { height: 6 + 3 * bar },
            bar <= quality && { backgroundColor: colours[quality] ?? GOOD },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'flex-end', gap: 2 },
  bar: { width: 4, borderRadius: 1, backgroundColor: '#666666' },
});
