import { useState } from 'react';
import { Text } from 'react-native';
import { SECOND } from '@/core/time/units';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '@/ui/textStyles';

interface QuizCountdownProps {
  seconds: number;
  /** With a place for the seconds that are left. */
  text: string;
  onEnd: () => void;
}

/** Counts down once; another `key` begins anew. */
export function QuizCountdown({ seconds, text, onEnd }: QuizCountdownProps) {
  const [until] = useState(() => Date.now() + seconds * SECOND);
  return (
    <Text role="timer" style={[textStyles.body, { textAlign: 'center', color: 'white' }]}>
      {Strings.formatString(text, useSecondsLeft(until, onEnd))}
    </Text>
  );
}
