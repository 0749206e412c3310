/*
 * Chooses what stands above the toolbar: nothing while the member writes, else one hint pointing
 * at its button, else the ice breakers. useHint derives the hint from the room's state, a gift
 * before the share offer, and adds a way to dismiss it. Hints runs the timer that calls this; the
 * dismissal changes the state the hint came from, so a later render finds another hint or none.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { useRoom } from '../../room/useRoom';
import { useScene } from '../../room/useScene';
import { hasSpoken } from '../state/spoken';
import { type ToolName, useTools } from '../state/useTools';
import { HintBubble } from './HintBubble';
import { IceBreakers } from './IceBreakers';

const SHOWN_MS = 10_000;
/** The sharing hint waits for this, or the first words. */
const ARRIVED_SECONDS = 30;

interface Hint {
  text: string;
  about: ToolName;
  press?: () => void;
  dismiss: () => void;
}

/** The present hint about a button in the row below. */
function useHint(): Hint | undefined {
  const { isHost, about, clock, reminders, sharing, music } = useRoom();
  const tools = useTools();
  const { giftHintVisible } = reminders.use();
  const { pearls } = sharing.offer.use();
  const hasLink = about.usePart(({ copyLink }) => Boolean(copyLink));
  const hasBegunToPlay = music.usePart(({ showAutoPlayHint }) => showAutoPlayHint);
  const isOnPK = useScene() === 'contest';
  const isGreeted = hasSpoken.use();
  const hasArrived = clock.usePart(({ seconds }) => seconds >= ARRIVED_SECONDS);
  const [wasOffered, setOffered] = useState(false);

  // Returns only after the hooks above, whose order must not vary between renders.
  if (isHost)
    return hasBegunToPlay
      ? {
          text: Strings.angelRadioView_autoPlayMusicHint,
          about: 'music',
          press: tools.music.press,
          dismiss: music.dismissAutoPlayHint,
        }
      : undefined;
  const isFree = Boolean(session.freeGift);
  if (!isOnPK && (giftHintVisible || (isFree && isGreeted && !wasOffered)))
    return {
      text: isFree ? Strings.angelRadioView_freeGiftHint : Strings.angelRadioView_giftHint,
      about: 'gift',
      press: tools.gift.press,
      // Either condition above can keep the hint up, so both are ended: wasOffered for the free
      // gift, the reminder for giftHintVisible.
      dismiss() {
        setOffered(true);
        reminders.dismissGiftHint();
      },
    };
  return pearls !== undefined && hasLink && (isGreeted || hasArrived)
    ? {
        text: Strings.formatString(Strings.liveShare_getPearls_title, pearls),
        about: 'share',
        press: tools.share.press,
        dismiss: () => sharing.offer.change({ pearls: undefined }),
      }
    : undefined;
}

interface HintsProps {
  /** The tools before and after the field. Hidden ones are under the last button. */
  before: readonly ToolName[];
  after: readonly ToolName[];
}

/** Shows one thing at a time: a temporary hint, or suggested first words. */
export function Hints({ before, after }: HintsProps) {
  const hint = useHint();
  const isWriting = useRoom().input.usePart(({ isTyping, isBullet }) => isTyping || isBullet);
  // Writing makes this undefined, which clears the timer; the hint gets its full time again
  // afterwards.
  const text = isWriting ? undefined : hint?.text;
  // The hint can be a new object on any render, so the effect depends on the text alone and
  // reaches the latest dismiss through this event. With the hint as a dependency, renders could
  // keep restarting the 10 seconds.
  const dismiss = useEffectEvent(() => hint?.dismiss());
  useEffect(() => {
    if (!text) return;
    const timer = setTimeout(() => dismiss(), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [text]);
  if (isWriting) return null;
  if (!hint) return <IceBreakers />;
  const isAtStart = before.includes(hint.about);
  // Counted from the outer end of the row: for the second of three tools after the field it is 3 -
  // 1 - 1 = 1.
  const place = isAtStart
    ? before.indexOf(hint.about)
    : after.length - 1 - after.indexOf(hint.about);
  return <HintBubble text={hint.text} place={place} isAtStart={isAtStart} onPress={hint.press} />;
}
