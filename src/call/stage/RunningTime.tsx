import { StyleSheet, Text } from 'react-native';
import { secondFormatter } from '@/core/time/clockTexts';

interface RunningTimeProps {
  seconds: number;
  colour?: string;
  /** It stands beside something that matters more. */
  isSmall?: boolean;
}

/** Minutes and seconds that pass. */
export const RunningTime = ({ seconds, colour, isSmall }: RunningTimeProps) => (
  <Text role="timer" style={[styles.time, isSmall && styles.small, colour && { color: colour }]}>
    {secondFormatter(seconds)}
  </Text>
);

const styles = StyleSheet.create({
  time: {
    fontSize: 60,
    lineHeight: 68,
    fontWeight: '200',
    textAlign: 'center',
    color: '#FFF4E8',
    fontVariant: ['tabular-nums'],
  },
  small: { fontSize: 44, lineHeight: 52 },
});
