import { ApiClient } from '@/api/ApiClient';
import { reasonOf } from '@/core/reasonOf';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { jumpToOtherRoom } from '../room/jumpToOtherRoom';
import type { LiveRoom } from '../room/Room';

/**
 * Opens another host's room from this one. Neither this room's host nor anybody on a seat can leave this way. `isAway`
 * runs when the other host is not on air.
 */
export async function visitHost(
  room: LiveRoom,
  find: () => Promise<Id | undefined>,
  isAway?: () => void,
): Promise<void> {
  const tell = (text: string) => room.handleShowAppHint({ icon: 'icon_report', text });
  const notOnAir = () => tell(Strings.angelRadioView_userNotInLiveStream);
  if (room.isHost) return;
  if (room.seats.isOnMic()) {
    (await catalog()).cannotJoinRadioDialog(room.navigator);
    return;
  }
  try {
    const id = await find();
    if (sameId(id, room.host.id)) return;
    const host = id && (await ApiClient.sharedInstance().fetchProfessionUser(id, {}));
    // The member may have left meanwhile.
    if (!room.isOpen) return;
    if (!host || !jumpToOtherRoom(room, host)) (isAway ?? notOnAir)();
  } catch (error) {
    if (room.isOpen) tell(reasonOf(error));
  }
}
