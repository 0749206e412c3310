import { useEffect, useEffectEvent, useState } from 'react';
import { Text, type TextStyle } from 'react-native';
import { textStyles } from '@/ui/textStyles';

interface TimeLeftProps {
  /** Milliseconds since 1970. */
  until: number;
  format: (seconds: number) => string;
  /** Called once, when the time has come. */
  onEnd: () => void;
  style?: TextStyle;
}

const SECOND = 1000;

/** The time that is left. */
export function TimeLeft({ until, format, onEnd, style }: TimeLeftProps) {
  const secondsLeft = () => Math.max(0, Math.ceil((until - Date.now()) / SECOND));
  const [seconds, setSeconds] = useState(secondsLeft);
  const tick = useEffectEvent(() => {
    const left = secondsLeft();
    setSeconds(left);
    if (left === 0) onEnd();
    return left;
  });
  useEffect(() => {
    const timer = setInterval(() => tick() === 0 && clearInterval(timer), SECOND);
    return () => clearInterval(timer);
  }, []);
  return (
    <Text role="timer" style={[textStyles.large, { fontVariant: ['tabular-nums'] }, style]}>
      {format(seconds)}
    </Text>
  );
}
