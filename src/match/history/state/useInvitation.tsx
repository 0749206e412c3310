import { type ReactNode, useRef, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { FriendshipAnimation } from '@/call/stage/FriendshipAnimation';
import { EventBus } from '@/core/EventBus';
import { payOnce } from '@/core/payOnce';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { type Id, session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { Mate } from '@/models/Mate';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';

interface Invitation {
  /** The match that is being asked; one at a time. */
  sendingId?: Id;
  /** Asks the partner of a match to become friends, which costs cans. */
  invite: (mateId: Id) => void;
  /** Lies over the screen when both have said yes. */
  celebration: ReactNode;
}

interface InvitationOptions {
  navigator: Navigator;
  /** Receives the match as the server has it now. */
  onSent: (mate: Mate) => void;
  /** The member has read what came of it. */
  onRead?: () => void;
}

export function useInvitation({ navigator, onSent, onRead }: InvitationOptions): Invitation {
  const [sendingId, setSendingId] = useState<Id>();
  const [areFriends, setFriends] = useState(false);
  const isSending = useRef(false);

  async function send(mateId: Id) {
    if (isSending.current) return;
    isSending.current = true;
    setSendingId(mateId);
    const price = session.user?.matchRestrictionConfig?.invitation_price ?? 0;
    try {
      const { decideMateWithPrice } = ApiClient.sharedInstance();
      const mate = await payOnce(decideMateWithPrice, [mateId, 'yes', price]);
      quietly(refreshUserCoin);
      onSent(mate);
      if (mate.matchState === Mate.MatchState.Success) setFriends(true);
      else
        (await catalog()).alert(
          Strings.profilePreview_successTitle,
          Strings.matchHistoryView_waiting,
          { text: Strings.ok, onPress: onRead },
          navigator,
        );
    } catch (error) {
      Alerts.failure(error);
    } finally {
      isSending.current = false;
      setSendingId(undefined);
    }
  }

  async function tellOfFriendship() {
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
      const isAsked = await session.user?.shouldShowMatchInvitationPrice();
      if (isAsked) (await catalog()).sendMatchFriendInvitation(navigator, () => void send(mateId));
      else void send(mateId);
    },
    celebration: areFriends && <FriendshipAnimation onEnd={() => void tellOfFriendship()} />,
  };
}
