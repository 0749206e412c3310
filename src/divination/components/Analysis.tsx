/*
 * Shows the progress of a reading as a drawing, a percentage, a bar and a line of text. The caller
 * owns `percent`; nothing here counts by itself. The visible number moves in the steps of
 * `cats.marks`, while the bar and the value for screen readers follow the true percentage.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { oneOf } from '@/core/oneOf';
import { getTheme } from '@/core/Theme';
import { Drawing } from '@/platform/drawing';
import type { Vector } from '@/platform/drawing/types';
import { textStyles } from '@/ui/textStyles';
import { cats } from '../content/cats';

interface AnalysisProps {
  of: Vector;
  percent: number;
}

const PIECES = 20;

/**
 * Takes the last mark that is not above the percentage, so the marks must be in ascending order
 * for it to be the nearest. From 95 on, `cats.almost` takes over.
 */
const markAt = (percent: number) =>
  percent >= 95 ? cats.almost : cats.marks.findLast((mark) => mark <= percent);

/** The cat thinks it over; each piece of the bar stands for five percent. */
export function Analysis({ of, percent }: AnalysisProps) {
  // Picked once, so the text doesn't change with each new percentage.
  const [text] = useState(() => oneOf(cats.readings));
  // Rounds up, so a piece lights as soon as it is begun: 41 percent gives 8.2 and lights 9. The
  // limit keeps values above 100 within the bar.
  const shown = Math.min(PIECES, Math.ceil((percent / 100) * PIECES));
  return (
    <View style={styles.page}>
      <Drawing of={of} style={styles.cat} />
      <Text
        role="progressbar"
        aria-valuenow={Math.round(percent)}
        style={[textStyles.display, styles.text, styles.percent, styles.bright]}
      >
        {markAt(percent)}%
      </Text>
      <View style={styles.bar}>
        {Array.from({ length: PIECES }, (_, i) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: the pieces never change places
            key={i}
            style={[styles.piece, i < shown && styles.lit]}
          />
        ))}
      </View>
      <Text style={[textStyles.body, styles.text]}>{text}</Text>
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: space.l, padding: space.xl, paddingBottom: 72 },
  cat: { flexShrink: 1, height: 220 },
  text: { color: 'white', textAlign: 'center' },
  bright: { color: cats.look.accent },
  lit: { backgroundColor: cats.look.accent },
  percent: { fontVariant: ['tabular-nums'] },
  bar: { flexDirection: 'row', alignSelf: 'center', width: '100%', maxWidth: 320, gap: 3 },
  piece: { flex: 1, height: 14, borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.14)' },
});
