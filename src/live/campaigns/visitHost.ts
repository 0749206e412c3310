import { ApiClient } from '@/api/ApiClient';
import { reasonOf } from '@/core/reasonOf';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { jumpToOtherRoom } from '../room/jumpToOtherRoom';
import type { LiveRoom } from '../room/Room';

/**
 * Leads from the room to that of another host. Whoever hosts this one never leaves it so, nor does anybody who speaks
 * here. `isAway` runs when the other one is not on air.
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
    // Meanwhile the member may have gone elsewhere.
    if (!room.isOpen) return;
    if (!host || !jumpToOtherRoom(room, host)) (isAway ?? notOnAir)();
  } catch (error) {
    if (room.isOpen) tell(reasonOf(error));
  }
}
