/*
 * Sends paid invitations to matches, one at a time, and shows what comes of them. `invite` first
 * settles whether a request is still open, whether the invitation already exists and whether the
 * price must be confirmed, then leaves the payment to `send`. A mutual yes starts the animation,
 * whose end opens a dialog; any other reply opens an alert. The caller must render `celebration`,
 * or that dialog does not come.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { FriendshipAnimation } from '@/call/stage/FriendshipAnimation';
import { EventBus } from '@/core/EventBus';
import { hasCans } from '@/core/hasCans';
import { payOnce, TooFewCans } from '@/core/payOnce';
import { sameId } from '@/core/sameId';
import { isUnanswered } from '@/core/sendOnce';
import { type Id, session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { Mate } from '@/models/Mate';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';

interface Invitation {
  /** The match being invited; one at a time. */
  sendingId?: Id;
  /** Asks the partner of a match to become friends, which costs cans. */
  invite: (mateId: Id) => void;
  /** The animation when both have said yes. */
  celebration: ReactNode;
}

interface InvitationOptions {
  navigator: Navigator;
  /** Receives the updated match. */
  onSent: (mate: Mate) => void;
  /** The member has read the outcome. */
  onRead?: () => void;
}

/**
 * Gives the method itself, not a call. `payOnce` and `isUnanswered` both receive it with equal
 * arguments, which have to stay in step.
 */
const request = () => ApiClient.sharedInstance().decideMateWithPrice;
/** The match, if another phone of the member has sent the invitation. Only the newest ones are asked for. */
async function findInvited(mateId: Id): Promise<Mate | undefined> {
  const page = { limit: 50, offset: 0 };
  // A failed lookup counts as nothing found, so the invitation goes on in the usual way.
  const mates = await ApiClient.sharedInstance()
    .fetchAllMates(page)
    .catch(() => []);
  const mate = mates.find(({ id }) => sameId(id, mateId));
  // Undefined stands for both "not in the list" and "still undecided"; in either case there is no
  // earlier invitation to take over.
  return mate?.matchState === Mate.MatchState.Undecided ? undefined : mate;
}

const priceOfInvitation = () => session.user?.matchRestrictionConfig?.invitation_price ?? 0;

export function useInvitation({ navigator, onSent, onRead }: InvitationOptions): Invitation {
  const [sendingId, setSendingId] = useState<Id>();
  const [areFriends, setFriends] = useState(false);
  // A ref changes at once, while state would still show the old value to a second tap before the
  // next render.
  const isSending = useRef(false);

  async function send(mateId: Id) {
    if (isSending.current) return;
    isSending.current = true;
    setSendingId(mateId);
    // Read once, so the price in the request and the amount given to `payOnce` cannot differ.
    const cans = priceOfInvitation();
    try {
      const mate = await payOnce(request(), [mateId, 'yes', cans], { cans, arrive: onSent });
      onSent(mate);
      // Friendship shows no alert here, because its own dialog follows the animation.
      if (mate.matchState === Mate.MatchState.Success) setFriends(true);
      else
        (await catalog()).alert(
          Strings.profilePreview_successTitle,
          Strings.matchHistoryView_waiting,
          { text: Strings.ok, onPress: onRead },
          navigator,
        );
    } catch (error) {
      // Too few cans lead to the shop instead of an error message. The cleanup below runs despite
      // this return.
      if (error instanceof TooFewCans)
        return void new PurchaseController(navigator).showCoin('match_invitation');
      Alerts.failure(error);
    } finally {
      isSending.current = false;
      setSendingId(undefined);
    }
  }

  async function tellOfFriendship() {
    // Takes the animation off the screen before the dialog is loaded.
    setFriends(false);
    const onPress = () => {
      EventBus.emit('updateRoomList');
      onRead?.();
    };
    (await catalog()).starMatch({ text: Strings.ok, onPress }, navigator);
  }

  return {
    sendingId,
    async invite(mateId) {
      const cans = priceOfInvitation();
      // A request still without an answer goes straight back to `send`, with no second question
      // about the price. The price is among the arguments, so a changed price does not match the
      // old request.
      if (isUnanswered(request(), [mateId, 'yes', cans])) return send(mateId);
      // The balance decides whether the dialog sends or sells.
      const invited = (await hasCans(cans)) ? undefined : await findInvited(mateId);
      // Reached with a match when the cans do not suffice but the invitation was already sent: its
      // state is taken over and nothing is paid.
      if (invited) return onSent(invited);
      const isAsked = await session.user?.shouldShowMatchInvitationPrice();
      if (isAsked) (await catalog()).sendMatchFriendInvitation(navigator, () => void send(mateId));
      else void send(mateId);
    },
    celebration: areFriends && <FriendshipAnimation onEnd={() => void tellOfFriendship()} />,
  };
}
