/*
 * Decides what a tap on a message's sender does. Ordinary viewers get the member card, while the
 * host and administrators get a menu with the profile and, for some senders, a bar. Barring passes
 * through askToBar before any request is sent.
 */
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { Speaker } from '@/realtime/Speaker';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import { useButtonReport } from '../room/useButtonReport';
import { useRoom } from '../room/useRoom';
import { openPerson } from './openPerson';
import { askToBar } from './state/askToBar';

/** The action of a message's sender: opens their card or, for hosts and administrators, a menu. */
export function useAvatarOnPress(): (sender: Speaker) => void {
  const room = useRoom();
  const report = useButtonReport();

  async function bar(sender: Speaker): Promise<void> {
    const { id = '', isAdmin } = sender;
    const database = FirebaseManager.sharedInstance();
    try {
      // An administrator's bar takes only the member's id; a host's is also tied to the room's
      // history id and says whether the member is an administrator. For an administrator who is
      // hosting, the first branch wins.
      if (session.user?.isAdmin) await database.addUserToCommentBlackList(id);
      else
        await database.addUserToCommentBlackListByStreamer(
          id,
          room.about.get().roomHistoryId,
          isAdmin,
        );
    } catch (error) {
      Alerts.failure(error);
    }
  }

  return (sender) => {
    report(OrlemLiveViewBtn.ClickLiveUserAvatar);
    const { id, name = '', avatar, gender, official, isAdmin } = sender;
    // Official senders and those without an id open nothing, though the tap has been reported
    // already.
    if (official || id === undefined) return;
    const person = { id, name, avatar, gender };
    if (!room.isHost && !session.user?.isAdmin) {
      room.panels.showPanel('memberCard', person);
      return;
    }
    const ban = Strings.formatString(Strings.angelRadioView_blockUserTitle, name);
    const choices = [
      {
        text: Strings.angelRadioView_profile,
        button: 'AngelRadioViewGoProfile',
        act: () => openPerson(room, person),
      },
      {
        text: ban,
        button: 'AngelRadioViewBlockUser',
        // This choice must stay second: the slice below keeps only the first one when the sender
        // is an administrator or the user themselves.
        act: () => askToBar(ban, Strings.angelRadioView_adminBlockUserDesc, () => void bar(sender)),
      },
    ].slice(0, isAdmin || equalMe(sender) ? 1 : 2);
    ActionSheet.show(
      { title: name, items: choices.map(({ text }) => text) },
      (index) => {
        // An index outside the choices gives undefined, so nothing is reported or run.
        const chosen = choices[index];
        if (chosen) report(chosen.button);
        chosen?.act();
      },
      room.navigator,
    );
  };
}
