/*
 * Tells whether one member is on the room's block lists and switches that state through the
 * database. The hook doesn't edit the lists itself: isBarred follows what the room's messages
 * report. Lifting a bar happens at once, while setting one goes through askToBar first, and
 * cancelling there sends nothing.
 */
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { Alerts } from '@/ui/dialogs/Alerts';
import { useRoom } from '../../room/useRoom';
import { askToBar } from './askToBar';

const database = FirebaseManager.sharedInstance();

/** Whether a member is barred from the host's rooms, and how to change it. */
export function useBarring(id: Id, isAdministrator?: boolean) {
  const { messages, about } = useRoom();
  const { blockList, blockListByAdmin } = messages.barred.use();
  const { isBusy, once } = useOneAtATime();
  const isOn = (list: readonly Id[]) => list.some((one) => sameId(one, id));
  const isBarred = isOn(blockList);

  const change = () =>
    once(async () => {
      // Read when the change runs, not when the hook renders, so the request carries the room's
      // current history id.
      const { roomHistoryId } = about.get();
      try {
        if (isBarred) await database.removeUserFromCommentBlackListByStreamer(id, roomHistoryId);
        else await database.addUserToCommentBlackListByStreamer(id, roomHistoryId, isAdministrator);
      } catch (error) {
        Alerts.failure(error);
      }
    });
  return {
    isBarred,
    /** Barred by the service. */
    isForGood: isBarred && isOn(blockListByAdmin),
    isBusy,
    toggle: () =>
      isBarred
        ? void change()
        : askToBar(Strings.unfriendStar, Strings.liveStream_blockHint, () => void change()),
  };
}
