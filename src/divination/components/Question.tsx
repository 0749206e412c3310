/*
 * Shows a cat, its question and one button for each answer. Asked draws the first two and also
 * stands alone, where a question needs no buttons. Question ties each answer to its place in the
 * list before it mixes them, so a tap reports that place and not the position on the screen.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { shuffled } from '@/core/shuffled';
import { getTheme } from '@/core/Theme';
import { Drawing } from '@/platform/drawing';
import type { Vector } from '@/platform/drawing/types';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface AskedProps {
  cat: Vector;
  text: string;
}

/** The cat asks something. */
export const Asked = ({ cat, text }: AskedProps) => (
  <>
    <Drawing of={cat} style={styles.cat} />
    <Text role="heading" style={[textStyles.large, styles.text]}>
      {text}
    </Text>
  </>
);

interface QuestionProps extends AskedProps {
  answers: readonly string[];
  /** Told the answer's place in the list, from 1 on. */
  choose: (answer: number) => void;
}

/** A question whose answers stand in another order each time, so that nobody sees which of them is most like a cat. */
export function Question({ answers, choose, ...asked }: QuestionProps) {
  // Mixed in the initial state, so that the buttons keep their places when the parent draws again.
  // Another question needs another key from the parent, or the old answers would stay. If the
  // third of three answers lands on top, a tap on it still calls choose(3).
  const [offered] = useState(() => shuffled(answers.map((text, i) => ({ text, answer: i + 1 }))));
  return (
    <View style={styles.page}>
      <Asked {...asked} />
      <View style={styles.answers}>
        {offered.map(({ text, answer }) => (
          <Tappable
            key={answer}
            aria-label={text}
            onPress={() => choose(answer)}
            style={styles.answer}
          >
            <Text style={[textStyles.strong, styles.text]}>{text}</Text>
          </Tappable>
        ))}
      </View>
    </View>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: space.xl, paddingTop: 0 },
  cat: { flexShrink: 1, height: 200 },
  text: { textAlign: 'center' },
  answers: { gap: space.m, marginTop: space.xxl },
  answer: {
    minHeight: 56,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderColor: 'rgba(255,201,143,0.45)',
    borderRadius: radius.xl,
    backgroundColor: 'rgba(255,248,240,0.12)',
  },
});
