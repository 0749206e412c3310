/*
 * Puts the room's red envelope in the tray, with a text that follows the countdown. Everything
 * shown comes from redEnvelopes.shown, and a press calls redEnvelopes.grab, which is blocked while
 * isGrabbing is set.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../room/useRoom';
import { TrayItem } from './TrayItem';

/**
 * The value of secondsLeft at which an open draw shows the start text instead of a number.
 */
const OPEN_SECONDS = 10;

/** The room's next red envelope, with the time until its draw begins or ends. */
export default function RedEnvelopeButton() {
  const { redEnvelopes } = useRoom();
  const { current, counting, total, secondsLeft } = redEnvelopes.shown.use();
  const { isGrabbing } = redEnvelopes.grabbing.use();
  if (!current && !counting) return null;
  // Without a current envelope, the text is the formatted time until the draw. With one, 10
  // seconds left gives the start text, and 9 gives the text with the number 9. A current envelope
  // goes before one that is still counting.
  const text = !current
    ? secondFormatter(secondsLeft)
    : secondsLeft === OPEN_SECONDS
      ? Strings.angelRadioView_redEnvelopesStart
      : Strings.formatString(Strings.angelRadioView_redEnvelopesStart1, secondsLeft);
  return (
    <TrayItem
      label={Strings.angelRadioView_redEnvelopes}
      text={text}
      isUrgent={Boolean(current)}
      disabled={isGrabbing}
      onPress={redEnvelopes.grab}
    >
      <Image source={ImageAssets.float_banner_red_envelope} style={styles.picture} />
      {total > 1 && <Text style={[textStyles.caption, styles.count]}>{total}</Text>}
    </TrayItem>
  );
}

const { olNight, radius } = getTheme();
const styles = StyleSheet.create({
  picture: { width: 44, height: 44 },
  count: {
    position: 'absolute',
    top: -4,
    end: -6,
    width: 20,
    height: 20,
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: 'white',
    lineHeight: 20,
    fontWeight: '700',
    textAlign: 'center',
    color: olNight,
  },
});
