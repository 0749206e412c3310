import { rejectAfter } from '@/api/rejectAfter';
import { isRefusal } from '@/api/ServerError';
import { NativeBridge } from '@/core/NativeBridge';
import { Strings } from '@/i18n/Strings';
import { CallingType, emitRecordListChanged } from '@/messenger/recordListChanged';
import { isOnVideo, type RoomCall } from '@/models/RoomCall';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { hasEnded } from './call';
import { idOf, routesOf } from './callRoutes';
import { dialing } from './dialing';
import { openCallingView } from './openCallingView';
import { mayTalkIn } from './premiumChat';

/** After so many seconds the call opens with what is known of it. */
const PATIENCE_SECONDS = 0.5;

export const isPaid = ({ mode }: RoomCall) => mode !== 'normal';

async function hasCamera(navigator: Navigator): Promise<boolean> {
  let isAllowed = true;
  const isGranted = await NativeBridge.checkCameraPermissions((answer) => {
    isAllowed = answer;
  });
  if (isIOS && !isAllowed) (await catalog()).cameraPermissionDialog(navigator);
  return isGranted && isAllowed;
}

export async function decline(call: RoomCall): Promise<void> {
  try {
    await routesOf(call).decline(idOf(call));
    emitRecordListChanged(call, 'declined', CallingType.CallIn);
  } catch {
    // The caller's phone stops by itself.
  }
}

/** The call's present record, or the known one if loading takes too long; nothing if the call is gone. */
async function look(call: RoomCall): Promise<RoomCall | undefined> {
  try {
    return (await rejectAfter(PATIENCE_SECONDS, routesOf(call).show(idOf(call)))) ?? undefined;
  } catch (error) {
    return isRefusal(error) ? undefined : call;
  }
}

/** Opens the calling screen, or explains why the call is gone. */
export async function answer(
  call: RoomCall,
  acceptPhone: boolean,
  navigator: Navigator,
): Promise<void> {
  const isVideoCall = isOnVideo(call);
  if (!(await mayTalkIn(call, isVideoCall, navigator))) return decline(call);
  const newest = await look(call);
  // The member's other phone answered first.
  if (newest?.call?.acceptTime && !hasEnded(newest)) return Alerts.alert(Strings.callEnded, '');
  if (acceptPhone && isVideoCall && !(await hasCamera(navigator))) return;
  if (newest && !hasEnded(newest)) {
    openCallingView(navigator, { type: 'callIn', roomCall: newest, acceptPhone, isVideoCall });
  } else if (newest && acceptPhone && isPaid(call)) {
    await dialing.callRoom(Object.assign(newest, { isPro: true }), navigator, isVideoCall);
  } else {
    Alerts.alert(Strings.callStopDail, '');
  }
}
