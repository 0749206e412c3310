import { ApiClient } from '@/api/ApiClient';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { quietly } from '@/core/quietly';
import { isInLiveRoom } from '@/core/session/liveRoom';
import type { Id } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { joinAngelRadio, restoreAngelRadio } from '../openLiveRoom';
import { hasRoom } from '../rooms';
import { forgetSeat, keptSeat } from '../seats/keptSeat';
import { onAirType } from '../seats/seating';

const client = ApiClient.sharedInstance();
const { OnMic, Mute, GetTicket } = onAirType;

const realtime = async () => (await import('@/realtime/FirebaseManager')).FirebaseManager;

async function offerStream(roomHistoryId: Id, navigator: Navigator): Promise<void> {
  async function end() {
    (await realtime()).sharedInstance().hostLeaveRadioRoom(roomHistoryId);
    await client.endStream({ room_history_id: roomHistoryId });
  }
  (await catalog()).restoreBroadcastingDialog({
    navigator,
    restoreAction: () => restoreAngelRadio({ navigator, roomHistoryId }),
    cancelAction: () => quietly(end),
  });
}

/** Only while the room still has the member there. */
async function offerSeat(navigator: Navigator): Promise<void> {
  const kept = await keptSeat();
  if (!kept) return;
  const { roomHistoryId, memberId, host } = kept;
  const { checkUserOnMic, removeUserOnMic } = await realtime();
  const seat = await checkUserOnMic(roomHistoryId, memberId);
  const isHeld = [OnMic, Mute, GetTicket].includes(seat?.type as never);
  if (!isHeld) return forgetSeat();
  if (isInLiveRoom()) return;
  async function leave() {
    removeUserOnMic(roomHistoryId, memberId);
    await forgetSeat();
  }
  (await catalog()).restoreBroadcastingDialog({
    navigator,
    type: 'on_mic_user',
    restoreAction: () => joinAngelRadio(host, navigator),
    cancelAction: () => quietly(leave),
  });
}

/** A stream or a seat that a crash or a reload has left behind is offered to the member again. */
export async function offerLastRoom({ navigator }: MainScreen): Promise<void> {
  if (!UserTabs.isOLLiveTabExist()) return;
  const last = await client.fetchBroadcastingStatus();
  if (isInLiveRoom()) return;
  if (last?.peepRoomHistoryId && hasRoom(last))
    await offerStream(last.peepRoomHistoryId, navigator);
  else await offerSeat(navigator);
}
