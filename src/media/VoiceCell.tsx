import { useEffect, useEffectEvent } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import type { Voice } from '@/models/user/personFields';
import { textStyles } from '@/ui/textStyles';
import { PlayButton } from './PlayButton';
import { usePlayback } from './usePlayback';
import { VoiceBars } from './VoiceBars';

const WAIT_MS = 500;

interface VoiceCellProps {
  value?: Voice;
  /** Also shows voices of a second or less, if they are all that somebody has said. */
  evenShort?: boolean;
  /** Stops when the row is hidden. */
  visible?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Runs each time the voice starts to play. */
  track?: () => void;
}

/** A member's voice in a list or on a profile. */
export function VoiceCell({ value, evenShort, visible = true, style, track }: VoiceCellProps) {
  const { phase, playTime, progress, press, stop } = usePlayback(value, {
    waitMs: WAIT_MS,
    onStart: track,
  });
  const hide = useEffectEvent(stop);
  useEffect(() => {
    if (!visible) hide();
  }, [visible]);

  const duration = value?.duration ?? 0;
  if (value && duration <= 1 && !evenShort) return null;
  return (
    <View style={[styles.row, style]}>
      <PlayButton phase={phase} onPress={press} />
      <VoiceBars name={String(value?.id ?? value?.asset?.url)} count={24} progress={progress} />
      <Text style={[textStyles.body, styles.time]}>
        {secondFormatter(phase === 'playing' ? playTime : duration)}
      </Text>
    </View>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  row: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    overflow: 'hidden',
    borderRadius: radius.xl,
    backgroundColor: 'rgb(70, 69, 80)',
  },
  time: { paddingHorizontal: space.l, color: 'white', fontVariant: ['tabular-nums'] },
});
