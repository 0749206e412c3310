/*
 * Shows the time left until a stream ends, with one button to prevent it. `show` chooses the words
 * by cause and hands text and end time to a small component that keeps the seconds current.
 * Nothing here ends the stream or closes the dialog at zero: the caller does so with the builder
 * it gets back.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { formatCountdownTimeFrom } from '@/core/time/clockTexts';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { openDialog } from '@/ui/dialogs/catalog/openDialog';
import { textStyles } from '@/ui/textStyles';
import type { Cause } from '../state/watch';

/**
 * `MicTurnOff` and `MicPermissionTurnOff` share the second set of words, and so would a further
 * cause.
 */
const wordsFor = (cause: Cause) =>
  cause === 'Asleep'
    ? {
        title: Strings.live_countdown_dialog_asleep_title,
        text: Strings.live_countdown_dialog_asleep_text,
        action: Strings.live_countdown_dialog_asleep_action,
      }
    : {
        title: Strings.live_countdown_dialog_micMute_title,
        text: Strings.live_countdown_dialog_micMute_text,
        action: Strings.live_countdown_dialog_micMute_action,
      };

/**
 * A component of its own because `useSecondsLeft` is a hook, which the plain function `show` can't
 * call.
 */
function Countdown({ text, endsAt }: { text: string; endsAt: number }) {
  const seconds = useSecondsLeft(endsAt);
  return (
    <View style={styles.content}>
      <Text style={[textStyles.body, styles.text]}>{text}</Text>
      <Text style={styles.time}>{formatCountdownTimeFrom(seconds)}</Text>
    </View>
  );
}

interface StreamCountdown {
  cause: Cause;
  /**
   * In milliseconds, reckoned by the guard from `serviceNow`.
   */
  endsAt: number;
  /** Removes the cause. */
  extendAction: () => void;
  /** Another dialog has replaced this one, unanswered. */
  onReplaced: () => void;
}

/** Warns that the stream will end. */
export const StreamCountdownDialog = {
  show(navigator: Navigator, { cause, endsAt, extendAction, onReplaced }: StreamCountdown) {
    const { title, text, action } = wordsFor(cause);
    return openDialog(navigator, {
      title,
      messageLayout: () => <Countdown text={text} endsAt={endsAt} />,
      singleAction: { text: action, onPress: extendAction },
    }).setReplacedCallback(onReplaced);
  },
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: getTheme().space.m },
  text: { textAlign: 'center' },
  time: { fontSize: 52, fontWeight: '300', color: 'white', fontVariant: ['tabular-nums'] },
});
