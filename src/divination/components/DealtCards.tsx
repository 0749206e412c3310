/*
 * Lays the given cards out in a row between two lines of text and reports the number of the one
 * that is tapped. It keeps no state: the caller supplies the cards and decides what follows a
 * choice.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Drawing } from '@/platform/drawing';
import type { Vector } from '@/platform/drawing/types';
import { Glide } from '@/platform/glide';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

export interface DealtCard {
  /**
   * Serves as the React key and as the answer to `choose`, so it must be unique among the cards.
   */
  number: number;
  /**
   * Read out by screen readers in place of the picture.
   */
  name: string;
  face: Vector;
}

interface DealtCardsProps {
  above: string;
  below: string;
  cards: readonly DealtCard[];
  choose: (number: number) => void;
}

/**
 * Both the length of a rise and the step between two, so each card starts when the one before has
 * arrived: at 800, 1600 and 2400 ms, with the last in place at 3200 ms.
 */
const RISING_MS = 800;

/** Three cards come up one after the other, and one of them is taken. */
export const DealtCards = ({ above, below, cards, choose }: DealtCardsProps) => (
  <View style={styles.table}>
    <Text style={[textStyles.title, styles.words]}>{above}</Text>
    <View style={styles.cards}>
      {cards.map(({ number, name, face }, i) => (
        <Glide
          key={number}
          from={{ opacity: 0, translateY: 40 }}
          to={{ opacity: 1 }}
          ms={RISING_MS}
          delay={RISING_MS * (i + 1)}
          style={styles.place}
        >
          <Tappable aria-label={name} onPress={() => choose(number)}>
            <Drawing of={face} style={styles.card} />
          </Tappable>
        </Glide>
      ))}
    </View>
    <Text style={[textStyles.small, styles.words]}>{below}</Text>
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  table: { flex: 1, justifyContent: 'center', gap: space.xxl, padding: space.l, paddingBottom: 72 },
  cards: { flexDirection: 'row', justifyContent: 'center', gap: space.s },
  place: { flex: 1, maxWidth: 140 },
  card: { width: '100%', aspectRatio: 120 / 204 },
  words: { color: 'white', textAlign: 'center' },
});
