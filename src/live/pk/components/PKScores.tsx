/*
 * Sets this side's score and the other side's apart on one line, with the same scores as a bar
 * below. Both the info bar and the gift sheet's standing use it, the latter passing a countdown as
 * children to go between the numbers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';
import type { Scores } from '../state/Contest';
import { PKScoreBar } from './PKScoreBar';

/**
 * Without children the two scores still sit at opposite edges, because the line spreads its
 * contents.
 */
interface PKScoresProps {
  scores: Scores;
  /** Drawn between them. */
  children?: ReactNode;
}

/** Both scores, as numbers and as one bar. */
export const PKScores = ({ scores, children }: PKScoresProps) => (
  <View style={styles.block}>
    <View style={styles.scores}>
      <Score text={Strings.angelRadioView_pkGiftOur} score={scores.main} />
      {children}
      <Score text={Strings.angelRadioView_pkGiftOther} score={scores.other} />
    </View>
    <PKScoreBar scores={scores} />
  </View>
);

/**
 * Digits of equal width keep the label and icon from shifting while the score changes within the
 * same number of digits.
 */
const Score = ({ text, score }: { text: string; score: number }) => (
  <View style={styles.score}>
    <Text style={textStyles.small}>{text}</Text>
    <Icon name="icon_gift" size={16} color={olPink} />
    <Text style={[textStyles.strong, styles.number]}>{score}</Text>
  </View>
);

const { olPink, space } = getTheme();
const styles = StyleSheet.create({
  block: { gap: space.s },
  scores: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.l,
  },
  score: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  number: { fontVariant: ['tabular-nums'] },
});
