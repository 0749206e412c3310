import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';

interface RecordingTimeProps {
  seconds: number;
  /** The microphone was taken away; the recording until then is kept. */
  hasEnded?: boolean;
}

/** The length of the recording, in place of the text field. */
export const RecordingTime = ({ seconds, hasEnded = false }: RecordingTimeProps) => (
  <View style={styles.row}>
    {!hasEnded && (
      <Loop from={{ opacity: 1 }} to={{ opacity: 0.3 }} ms={700} swings style={styles.dot} />
    )}
    <Text role="timer" numberOfLines={1} style={styles.text}>
      {`${hasEnded ? Strings.audioMessage : Strings.recording}  ${secondFormatter(seconds)}`}
    </Text>
  </View>
);

const { space, radius, type } = getTheme();
const styles = StyleSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  dot: { width: 10, height: 10, borderRadius: radius.round, backgroundColor: '#FF6B6B' },
  text: { color: 'white', fontSize: type.body, fontVariant: ['tabular-nums'] },
});
