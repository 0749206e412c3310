/*
 * Draws a voice message as a bubble that plays when pressed. The chat's shared player holds the
 * phase and the seconds played; this component reads them for its own message and hands presses
 * back, so label, glyph, bars, colour and time all follow the player's state.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';
import { VoiceBars } from '@/media/VoiceBars';
import { Icon } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { useChat } from '../ChatContext';
import { bubbleStyles, HEARD, OWN, THEIRS } from './bubbleStyles';
import type { EntryProps } from './EntryProps';

/**
 * The width at no length. Each second adds A_SECOND up to LONG: 10 s give 152 + 3 * 10 = 182, and
 * 30 s or more give 242, unless the bubble's maxWidth is smaller.
 */
const SHORTEST = 152;
const A_SECOND = 3;
/** Seconds beyond which it gets no wider. */
const LONG = 30;

/** A voice, wider the longer it is. It counts down while it plays. */
export function VoiceEntry({ message, isOwn }: EntryProps) {
  const { player } = useChat();
  const { phase, seconds } = player.use(message);
  // A missing duration counts as 0. The progress below then divides by 1, so 0 / 0 can't occur.
  const duration = message.audioDuration ?? 0;
  const length = Math.min(LONG, duration);
  // Falls below 0 if playing runs past the stated duration; the full duration is shown then.
  const remaining = duration - seconds;
  const isHeard = phase !== 'idle';
  const labels = {
    idle: Strings.audioMessage,
    fetching: Strings.loading,
    playing: Strings.angelRadioView_firstStopBgmConfirm,
  };
  return (
    <Tappable
      aria-label={`${labels[phase]}, ${secondFormatter(duration)}`}
      onPress={() => player.press(message)}
      style={[
        bubbleStyles.bubble,
        styles.voice,
        { width: SHORTEST + A_SECOND * length },
        { backgroundColor: isHeard ? HEARD[isOwn ? 'own' : 'theirs'] : isOwn ? OWN : THEIRS },
      ]}
    >
      <View style={styles.glyph}>
        {phase === 'fetching' ? (
          <Spinner size={18} />
        ) : (
          <Icon name={phase === 'playing' ? 'icon_pause' : 'icon_play'} size={20} />
        )}
      </View>
      <VoiceBars
        name={message._id}
        count={8 + Math.round(length / 2)}
        progress={isHeard ? seconds / (duration || 1) : 0}
      />
      <Text style={[bubbleStyles.text, styles.time]}>
        {secondFormatter(isHeard && remaining >= 0 ? remaining : duration)}
      </Text>
    </Tappable>
  );
}

const { space, touch } = getTheme();
const styles = StyleSheet.create({
  voice: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    overflow: 'hidden',
  },
  glyph: { width: 24, alignItems: 'center' },
  time: { fontVariant: ['tabular-nums'] },
});
