/*
 * Turns a picture round and round behind a percentage, with a line of text below. Only the picture
 * is inside the Loop, so the number stands still. The turning has its own pace and says nothing
 * about how far the reading is; that comes from percent alone.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Drawing } from '@/platform/drawing';
import type { Vector } from '@/platform/drawing/types';
import { Loop } from '@/platform/loop';
import { textStyles } from '@/ui/textStyles';

interface WheelProps {
  of: Vector;
  /**
   * May have a fraction: 62.5 is shown, and told to screen readers, as 63.
   */
  percent: number;
  text: string;
  colour: string;
}

const ROUND_MS = 10_000;

/** Turns while the reading comes on. */
export const Wheel = ({ of, percent, text, colour }: WheelProps) => (
  <View style={styles.page}>
    <View style={styles.wheel}>
      <Loop from={{ rotate: 0 }} to={{ rotate: 360 }} ms={ROUND_MS} style={StyleSheet.absoluteFill}>
        <Drawing of={of} style={StyleSheet.absoluteFill} />
      </Loop>
      <Text
        role="progressbar"
        aria-valuenow={Math.round(percent)}
        style={[textStyles.display, styles.percent, { color: colour }]}
      >
        {Math.round(percent)}%
      </Text>
    </View>
    <Text style={[textStyles.body, styles.text]}>{text}</Text>
  </View>
);

/**
 * Digits of equal width keep the number from trembling as it counts up.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 56 },
  wheel: { width: 260, height: 260, alignItems: 'center', justifyContent: 'center' },
  percent: { fontVariant: ['tabular-nums'] },
  text: { marginTop: getTheme().space.xl, color: 'white' },
});
