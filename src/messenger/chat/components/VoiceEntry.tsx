import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';
import { ProgressFill } from '@/media/ProgressFill';
import { Icon } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { bubbleStyles, HEARD, OWN, THEIRS } from './bubbleStyles';
import { useChat } from './ChatContext';
import type { EntryProps } from './EntryProps';

const SHORTEST = 112;
const A_SECOND = 3;

/** A voice: the longer it speaks, the wider it is. It counts down while it is heard. */
export function VoiceEntry({ message, isOwn }: EntryProps) {
  const { player } = useChat();
  const { phase, seconds } = player.use(message);
  const duration = message.audioDuration ?? 0;
  const left = duration - seconds;
  const isHeard = phase !== 'idle';
  const labels = {
    idle: Strings.audioMessage,
    fetching: Strings.loading,
    playing: Strings.angelRadioView_firstStopBgmConfirm,
  };
  return (
    <Tappable
      aria-label={`${labels[phase]}, ${secondFormatter(duration)}`}
      disabled={message.sending !== undefined}
      onPress={() => player.press(message)}
      style={[
        bubbleStyles.bubble,
        styles.voice,
        { width: SHORTEST + A_SECOND * Math.min(30, duration) },
        { backgroundColor: isHeard ? HEARD[isOwn ? 'own' : 'theirs'] : isOwn ? OWN : THEIRS },
      ]}
    >
      {phase === 'playing' && <ProgressFill progress={Math.min(1, seconds / (duration || 1))} />}
      <View style={styles.glyph}>
        {phase === 'fetching' ? (
          <Spinner size={18} />
        ) : (
          <Icon name={phase === 'playing' ? 'icon_pause' : 'icon_play'} size={20} />
        )}
      </View>
      <Text style={[bubbleStyles.text, styles.time]}>
        {secondFormatter(isHeard && left >= 0 ? left : duration)}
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
