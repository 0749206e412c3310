/*
 * Draws a bar that plays a voice and counts its remaining time down. Unlike `TakePlayer`, it runs
 * its own `usePlayback`, so the sound ends when the bar is unmounted. The fill and the countdown
 * both follow the position that the hook reports.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';
import type { Voice } from '@/models/user/personFields';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { PlayButton } from '../PlayButton';
import { ProgressFill } from '../ProgressFill';
import { usePlayback } from '../usePlayback';

interface VoiceBarProps {
  voice: Voice;
  onRemove: () => void;
}

/** Plays or removes the recording, and counts down while it plays. */
export function VoiceBar({ voice, onRemove }: VoiceBarProps) {
  const { phase, playTime, progress, press } = usePlayback(voice);
  // Rounds down and adds one, so a started second counts as a whole one: 7.5 becomes 8, and at a
  // `playTime` of 3 the bar shows 5. `Math.max` below stops the countdown at 0.
  const seconds = Math.floor(Number(voice.duration ?? 0)) + 1;
  return (
    <View style={styles.bar}>
      <ProgressFill progress={progress} />
      <PlayButton phase={phase} onPress={press} />
      <Text role="timer" style={[textStyles.strong, styles.time]}>
        {secondFormatter(Math.max(0, seconds - playTime))}
      </Text>
      <Tappable aria-label={Strings.matchView_remove} onPress={onRemove} style={styles.remove}>
        <Icon name="icon_close" size={20} />
      </Tappable>
    </View>
  );
}

const { surface, radius } = getTheme();
const styles = StyleSheet.create({
  bar: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: radius.xl,
    backgroundColor: surface.high,
  },
  time: { flex: 1, fontVariant: ['tabular-nums'] },
  remove: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
