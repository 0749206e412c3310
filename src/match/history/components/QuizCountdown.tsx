/*
 * Shows the seconds left of a quiz step and tells the caller when they have run out.
 */
import { useEffect, useEffectEvent } from 'react';
import { Text } from 'react-native';
import { useCountdowns } from '@/core/useCountdowns';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '@/ui/textStyles';

const TICK_MS = 500;

interface QuizCountdownProps {
  seconds: number;
  /** Has a placeholder for the seconds left. */
  text: string;
  onEnd: () => void;
}

/** Counts down once; another `key` begins anew. */
export function QuizCountdown({ seconds, text, onEnd }: QuizCountdownProps) {
  const { countdowns, countdownState } = useCountdowns<'left'>();
  // Called once after mounting, so it takes the props of that moment; new seconds or a new text
  // don't reach a running countdown. Fractions are cut: 4.5 left reads as 4.
  const start = useEffectEvent(() =>
    countdownState(
      'left',
      seconds,
      TICK_MS,
      (left) => Strings.formatString(text, Math.floor(left)),
      onEnd,
    ),
  );
  useEffect(() => start(), []);
  return (
    <Text role="timer" style={[textStyles.body, { textAlign: 'center', color: 'white' }]}>
      {countdowns.left}
    </Text>
  );
}
