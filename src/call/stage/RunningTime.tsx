/*
 * Shows a number of seconds as a large, thin clock. It has no timer, so the caller passes a new
 * value for each tick.
 */
import { StyleSheet, Text } from 'react-native';
import { secondFormatter } from '@/core/time/clockTexts';

interface RunningTimeProps {
  seconds: number;
  colour?: string;
  /** Smaller, beside something more important. */
  isSmall?: boolean;
}

/** A clock of minutes and seconds. */
export const RunningTime = ({ seconds, colour, isSmall }: RunningTimeProps) => (
  <Text role="timer" style={[styles.time, isSmall && styles.small, colour && { color: colour }]}>
    {secondFormatter(seconds)}
  </Text>
);

/**
 * Tabular digits are equally wide, which keeps the centred time from shifting as it changes.
 */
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
