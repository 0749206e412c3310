/*
 * Shows a clock for the talk and, above it, a caption that fades after a few seconds. The terms
 * decide the direction: with a limit it counts down to 0, in a continued talk it counts up. It
 * keeps no time itself but follows talkingTime.
 */
import { StyleSheet, View } from 'react-native';
import { along } from '@/call/stage/along';
import { ROSE } from '@/call/stage/lights';
import { RunningTime } from '@/call/stage/RunningTime';
import { Strings } from '@/i18n/Strings';
import { Course } from '@/platform/course';
import { StatusText } from '@/platform/spoken';
import { centred, textStyles } from '@/ui/textStyles';
import type { Terms } from '../state/call';

const LAST_SECONDS = 60;
const CAPTION_MS = 7_000;

/**
 * With a limit of 300 this turns true at 240 and stays so; a continued talk has no last minute.
 */
export const isLastMinute = ({ isContinued, limit }: Terms, talkingTime: number) =>
  !isContinued && talkingTime >= limit - LAST_SECONDS;

interface CountdownProps {
  terms: Terms;
  talkingTime: number;
}

/** The time left to talk; friends see the time since they began. */
export function Countdown({ terms, talkingTime }: CountdownProps) {
  const { isContinued, limit } = terms;
  const isLast = isLastMinute(terms, talkingTime);
  // The caption is also the key of Passing, so a new text mounts a new line and its course starts
  // again. Minutes keep one decimal: a limit of 200 gives 33 after rounding, then 3.3.
  const caption = isContinued
    ? Strings.matchTimeDesc1
    : isLast
      ? Strings.countDown_remainingTime
      : Strings.formatString(Strings.matchTimeDesc, Math.round(limit / 6) / 10);
  const seconds = isContinued ? talkingTime : Math.max(0, limit - talkingTime);
  return (
    <View style={styles.block}>
      <Passing key={caption} text={caption} />
      <RunningTime seconds={seconds} colour={isLast ? ROSE : undefined} />
    </View>
  );
}

/** A line that appears for a while. */
const Passing = ({ text }: { text: string }) => (
  <Course
    at={(moment) => ({ opacity: readable(moment), translateY: rising(moment) })}
    ms={CAPTION_MS}
    still={0.5}
  >
    <StatusText style={[textStyles.small, styles.caption]}>{text}</StatusText>
  </Course>
);

/**
 * Points are a part of the course and its value. The text has stopped rising at 0.06, before it is
 * fully opaque at 0.15.
 */
const readable = along([0, 0], [0.15, 1], [0.95, 1], [1, 0]);
const rising = along([0, 24], [0.06, 0]);

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  caption: centred,
});
