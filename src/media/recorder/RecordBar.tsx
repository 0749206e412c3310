/*
 * Draws a bar that is one large record button at rest and, while recording, a timer between a
 * cancel and a confirm button. It keeps no state: the parent passes in whether a recording runs
 * and its seconds, and changes them in answer to the callbacks.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface RecordBarProps {
  isRecording: boolean;
  seconds: number;
  record: () => void;
  confirm: () => void;
  cancel: () => void;
}

/** The recording buttons at the foot of a screen. */
export function RecordBar({ isRecording, seconds, record, confirm, cancel }: RecordBarProps) {
  const { bottom } = useSafeAreaInsets();
  // The padding lies outside the line of fixed height. With an inset of 34 the bar is 56 + 34 = 90
  // high, and its colour reaches the screen's edge.
  const foot = { paddingBottom: bottom };
  if (!isRecording)
    return (
      <Tappable aria-label={Strings.recordMessage} onPress={record} style={[styles.bar, foot]}>
        <View style={styles.line}>
          <Icon name="icon_mic" />
          <Text style={[textStyles.strong, styles.text]}>{Strings.recordMessage}</Text>
        </View>
      </Tappable>
    );
  return (
    <View style={[styles.bar, styles.running, foot]}>
      <View style={styles.line}>
        <IconButton icon="icon_close" label={Strings.cancel} onPress={cancel} style={styles.mark} />
        <Text role="timer" style={[textStyles.strong, styles.text, styles.time]}>
          {`${Strings.recording}  ${secondFormatter(seconds)}`}
        </Text>
        <IconButton
          icon="icon_check"
          label={Strings.confirm}
          onPress={confirm}
          style={styles.mark}
        />
      </View>
    </View>
  );
}

/**
 * Also the side of the square cancel and confirm buttons, so that they fill the line. The styles
 * can stand below the component because they are set before it first renders.
 */
const HEIGHT = 56;
const { solid, space } = getTheme();
const styles = StyleSheet.create({
  bar: { backgroundColor: solid.blue },
  running: { backgroundColor: 'rgb(17,89,168)' },
  line: {
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  text: { color: 'white' },
  time: { flex: 1, fontVariant: ['tabular-nums'] },
  mark: { width: HEIGHT, height: HEIGHT },
});
