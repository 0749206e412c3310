/*
 * Decides whether the member may go on with an action in a chat, and leads to the way past an
 * obstacle. Two tables share the gate names as keys: one tells whether a gate is closed, the other
 * opens the matching screen. Answers are awaited, so plain and asynchronous conditions can stand
 * side by side.
 */
import { hasCans } from '@/core/hasCans';
import { session } from '@/core/session/state';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { PurchaseController } from '@/purchase/PurchaseController';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { useChat } from '../ChatContext';
import { StarLikeStatus } from '../starLike';

/** The conditions for sending a message. */
type Gate = 'verification' | 'hostPrice' | 'premium' | 'starPremium';

/**
 * Answers whether the member may go on. Gates are checked in the given order; the first closed one opens the screen
 * that unlocks it.
 */
export function useGates(): (...gates: readonly Gate[]) => Promise<boolean> {
  const { model, navigator, isStar, starLikeStatus } = useChat();
  const { gender, isAngel, membership } = useUser() ?? {};
  const { LikeEachOtherAndUnlocked, LikeEachOtherButLocked } = StarLikeStatus;

  // A truthy answer means closed. Without a user in the session, `verification` gives undefined
  // and so counts as open.
  const closed: Record<Gate, () => unknown> = {
    verification: () => session.user?.needVerified('C'),
    hostPrice: async () => !(await hasCans(model.priceOf('message') ?? 0)),
    premium: () =>
      gender &&
      isStar &&
      !isAngel &&
      !membership?.is_star_premium &&
      starLikeStatus !== LikeEachOtherAndUnlocked,
    // With `LikeEachOtherButLocked`, `premium` can be closed as well, so the caller's order
    // decides which purchase is offered.
    starPremium: () => isStar && starLikeStatus === LikeEachOtherButLocked,
  };
  const lead: Record<Gate, () => void> = {
    verification: () => navigator.push({ screen: 'views.AuthenticationView' }),
    async hostPrice() {
      (await catalog()).angelMessagePriceDialog(navigator);
    },
    premium: () =>
      new PurchaseController(navigator).showIntro('premium', {
        introBtnEvent: {
          btnName: PurchaseIntroBtn.WinkInboxInteractionBuy,
          btnFeature: PurchaseIntroFeature.Wink,
        },
      }),
    starPremium: () => new PurchaseController(navigator).showIntro('star_premium'),
  };
  return async (...gates) => {
    for (const gate of gates) {
      if (!(await closed[gate]())) continue;
      // The answer stays false even if the member then unlocks the gate. The action has to be
      // started again.
      lead[gate]();
      return false;
    }
    return true;
  };
}
