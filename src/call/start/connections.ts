import { ApiClient } from '@/api/ApiClient';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { NativeBridge } from '@/core/NativeBridge';
import { quietly } from '@/core/quietly';
import { Strings } from '@/i18n/Strings';
import { onDeviceEvent } from '@/platform/deviceEvents';
import { openCallChannel } from '@/platform/notifications';
import { isOnlyWindow } from '@/platform/otherWindows';
import { endOpenCalls } from '../state/endOpenCalls';

export async function startCallEngine(): Promise<void> {
  const { CallEngine } = await import('@/media/calling/CallEngine');
  CallEngine.sharedInstance().start();
}

/** Reports the steps of calls and matches from time to time. */
export async function reportCallSteps(screen: MainScreen): Promise<void> {
  const { CallRecordStore } = await import('@/media/calling/CallRecordStore');
  const store = CallRecordStore.sharedInstance();
  store.startPolling();
  screen.keep({ remove: store.stopPolling });
}

/** Android rings by a notification while the app is in the background. */
export const ringByNotification = () => openCallChannel(Strings.callNotices);

/** Pushes that ring an iPhone while the app is closed, until the member logs out. */
export async function registerVOIPToken(screen: MainScreen): Promise<void> {
  async function register() {
    const token = await NativeBridge.getVOIPToken();
    if (token) await ApiClient.sharedInstance().mePushTokensCreate({ ios_voip: { token } });
  }
  screen.keep(onDeviceEvent('VOIPToken', () => quietly(register)));
  await NativeBridge.ringForCalls(true);
  await register();
}

/** Ends calls left open by a crash or reload: they are silent, and keep the member from being called. */
export async function hangupOngoingCalls(): Promise<void> {
  // Another window may have a running call.
  if (await isOnlyWindow()) await endOpenCalls();
}
