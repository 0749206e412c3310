/*
 * Shows guests the pearls offered for sharing and, after ten seconds, withdraws the offer from the
 * room's state, which hides the bubble.
 */
import { useEffect } from 'react';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { useRoom } from '../../room/useRoom';
import { HintBubble } from './HintBubble';

const SHOWN_MS = 10_000;

/** Tells guests for a moment what sharing the room brings them. A free gift comes first. */
export function ShareLiveHint() {
  const { isHost, about, input, sharing } = useRoom();
  const isWriting = input.usePart(({ isTyping, isBullet }) => isTyping || isBullet);
  const hasLink = about.usePart(({ copyLink }) => Boolean(copyLink));
  const { pearls } = sharing.offer.use();
  const isShown = pearls !== undefined && hasLink && !isHost && !isWriting && !session.freeGift;
  // Writing hides the hint and cancels the timer through the cleanup, so the offer isn't used up
  // unseen and gets its full time afterwards.
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => sharing.offer.change({ pearls: undefined }), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isShown, sharing]);
  if (!isShown) return null;
  return (
    <HintBubble
      text={Strings.formatString(Strings.liveShare_getPearls_title, pearls)}
      onPress={() => void sharing.share()}
    />
  );
}
