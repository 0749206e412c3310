import { ApiClient } from '@/api/ApiClient';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { joinAngelRadio, restoreAngelRadio } from '../openLiveRoom';
import { hasRoom } from '../rooms';
import { forgetSeat, keptSeat } from '../seats/keptSeat';
import { takesSeat } from '../seats/seating';

type Dialogs = Awaited<ReturnType<typeof catalog>>;

const client = ApiClient.sharedInstance();

const realtime = async () => (await import('@/realtime/FirebaseManager')).FirebaseManager;

function offerStream(roomHistoryId: Id, navigator: Navigator, dialogs: Dialogs): void {
  async function end() {
    // Another device may have resumed the stream.
    const last = await client.fetchBroadcastingStatus();
    if (!sameId(last?.peepRoomHistoryId, roomHistoryId)) return;
    (await realtime()).sharedInstance().hostLeaveRadioRoom(roomHistoryId);
    await client.endStream({ room_history_id: roomHistoryId });
  }
  dialogs.restoreBroadcastingDialog({
    navigator,
    restoreAction: () => restoreAngelRadio({ navigator, roomHistoryId }),
    cancelAction: () => quietly(end),
  });
}

/** Offers a seat only if the room still has it. */
async function offerSeat(navigator: Navigator, dialogs: Dialogs): Promise<boolean> {
  const kept = await keptSeat();
  if (!kept) return false;
  const { roomHistoryId, memberId, host } = kept;
  const { checkUserOnMic, removeUserOnMic } = await realtime();
  const seat = await checkUserOnMic(roomHistoryId, memberId);
  if (!takesSeat(seat)) {
    await forgetSeat();
    return false;
  }
  if (!isMemberFree()) return false;
  async function leave() {
    removeUserOnMic(roomHistoryId, memberId);
    await forgetSeat();
  }
  dialogs.restoreBroadcastingDialog({
    navigator,
    type: 'on_mic_user',
    restoreAction: () => joinAngelRadio(host, navigator, { isRestore: true }),
    cancelAction: () => quietly(leave),
  });
  return true;
}

/** Offers a stream or seat that was lost in a crash or reload. */
export const offerLastRoom: Occasion = async ({ navigator }) => {
  if (!UserTabs.isOLLiveTabExist()) return false;
  const last = await client.fetchBroadcastingStatus();
  const dialogs = await catalog();
  if (!isMemberFree()) return false;
  if (!last?.peepRoomHistoryId || !hasRoom(last)) return offerSeat(navigator, dialogs);
  offerStream(last.peepRoomHistoryId, navigator, dialogs);
  return true;
};
