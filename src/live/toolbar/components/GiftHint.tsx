/*
 * Shows a bubble that points to the gifts, either because a reminder asks for it or because the
 * member has a free gift. It hides from hosts, during writing and in a contest.
 */
import { useEffect, useState } from 'react';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { useRoom } from '../../room/useRoom';
import { useScene } from '../../room/useScene';
import { hasSpoken } from '../spoken';
import { useTools } from '../useTools';
import { HintBubble } from './HintBubble';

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
  // The reminder counts at once, while the free gift waits for the first words and is offered once
  // per mount.
  const isDue = giftHintVisible || (isFree && mayBeOffered && !wasOffered);
  const isShown = isDue && !isHost && !isWriting && !isOnPK;
  // Hiding the bubble clears the timer, so one that returns after writing gets its full time
  // again.
  useEffect(() => {
    if (!isShown) return;
    // Both reasons end together; if one stayed, isDue could remain true and the bubble would not
    // go.
    const timer = setTimeout(() => {
      setOffered(true);
      reminders.dismissGiftHint();
    }, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isShown, reminders]);
  if (!isShown) return null;
  return (
    <HintBubble
      text={isFree ? Strings.angelRadioView_freeGiftHint : Strings.angelRadioView_giftHint}
      onPress={gift.press}
    />
  );
}
