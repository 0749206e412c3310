/*
 * Shows a voice answer in one of three states: waiting to record, recording with a running timer,
 * or kept and ready to be played. It holds no state, since the caller owns the voice object and
 * shares it with its send button. Presses here call that object's record, stop and remove.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';
import { VoiceBar } from '@/media/recorder/VoiceBar';
import { StatusText } from '@/platform/spoken';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { useVoiceAnswer } from '../state/useVoiceAnswer';

/** A microphone to press, then what it has recorded. */
export function VoiceAnswer({ voice }: { voice: ReturnType<typeof useVoiceAnswer> }) {
  const { kept, isRecording, seconds, isTooShort } = voice;
  // Recording goes first: while it runs, the timer and the stop button must stay in reach even if
  // something is kept.
  if (kept && !isRecording)
    return (
      <View style={styles.player}>
        <VoiceBar voice={kept.voice} onRemove={voice.remove} />
      </View>
    );
  // The hint both labels the button for screen readers and stands below it. While recording, the
  // way to stop matters more than an earlier take that was too short.
  const hint = isRecording
    ? Strings.winkAnswerDialog_recordStopHint
    : isTooShort
      ? Strings.winkAnswerDialog_recordTooShortHint
      : Strings.winkAnswerDialog_recordStartHint;
  return (
    <View style={styles.recorder}>
      <Tappable
        aria-label={hint}
        onPress={isRecording ? voice.stop : voice.record}
        style={[styles.button, isRecording && styles.running]}
      >
        {isRecording ? (
          <Text role="timer" style={[textStyles.strong, styles.time]}>
            {secondFormatter(seconds)}
          </Text>
        ) : (
          <Icon name="icon_mic" size={32} />
        )}
      </Tappable>
      {isTooShort ? (
        <StatusText style={[textStyles.small, styles.warning]}>{hint}</StatusText>
      ) : (
        <Text style={textStyles.small}>{hint}</Text>
      )}
    </View>
  );
}

const SIZE = 80;
const { space, radius, solid, surface, text } = getTheme();
/**
 * Tabular digits are all equally wide, so the timer's text does not jitter as the seconds change.
 */
const styles = StyleSheet.create({
  recorder: { alignItems: 'center', gap: space.m, paddingBottom: space.l },
  player: { padding: space.l },
  button: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  running: { backgroundColor: solid.red },
  time: { fontVariant: ['tabular-nums'] },
  warning: { color: text.danger },
});
