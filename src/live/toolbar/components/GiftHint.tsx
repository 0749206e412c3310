import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import { useScene } from '../../room/useScene';
import { hasSpoken } from '../spoken';
import { useTools } from '../useTools';

const SHOWN_MS = 10_000;

/** Points at the gift button for a moment. */
export function GiftHint() {
  const { isHost, input, reminders } = useRoom();
  const isWriting = input.usePart(({ isTyping, isBullet }) => isTyping || isBullet);
  const { giftHintVisible } = reminders.use();
  const isOnPK = useScene() === 'contest';
  // The first words come first.
  const mayBeOffered = hasSpoken.use();
  const { gift } = useTools();
  const isFree = Boolean(session.freeGift);
  const [wasOffered, setOffered] = useState(false);
  const isDue = giftHintVisible || (isFree && mayBeOffered && !wasOffered);
  const isShown = isDue && !isHost && !isWriting && !isOnPK;
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => {
      setOffered(true);
      reminders.dismissGiftHint();
    }, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isShown, reminders]);
  if (!isShown) return null;
  return (
    <Tappable onPress={gift.press} style={styles.hint}>
      <Text style={[textStyles.small, styles.text]}>
        {isFree ? Strings.angelRadioView_freeGiftHint : Strings.angelRadioView_giftHint}
      </Text>
      <View style={styles.tip} />
    </Tappable>
  );
}

const { space, radius, olNight, touch } = getTheme();
const styles = StyleSheet.create({
  hint: {
    maxWidth: '80%',
    minHeight: touch,
    alignSelf: 'flex-end',
    justifyContent: 'center',
    marginEnd: space.xs,
    marginBottom: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.m,
    backgroundColor: 'white',
  },
  text: { color: olNight },
  tip: {
    position: 'absolute',
    bottom: -4,
    end: 20,
    width: 10,
    height: 10,
    backgroundColor: 'white',
    transform: [{ rotate: '45deg' }],
  },
});
