import { Text, type TextStyle } from 'react-native';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { textStyles } from '@/ui/textStyles';

interface TimeLeftProps {
  /** Milliseconds since 1970. */
  until: number;
  format: (seconds: number) => string;
  /** Called once, when the time has come. */
  onEnd: () => void;
  style?: TextStyle;
}

/** The time that is left. */
export const TimeLeft = ({ until, format, onEnd, style }: TimeLeftProps) => (
  <Text role="timer" style={[textStyles.large, { fontVariant: ['tabular-nums'] }, style]}>
    {format(useSecondsLeft(until, onEnd))}
  </Text>
);
