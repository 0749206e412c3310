import { ApiClient } from '@/api/ApiClient';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { NativeBridge } from '@/core/NativeBridge';
import { quietly } from '@/core/quietly';
import { Strings } from '@/i18n/Strings';
import { onDeviceEvent } from '@/platform/deviceEvents';
import { openCallChannel } from '@/platform/notifications';
import { isOnlyWindow } from '@/platform/otherWindows';
import { endOpenCalls } from '../state/endOpenCalls';

/** Voice and video. */
export async function startCallEngine(): Promise<void> {
  const { CallEngine } = await import('@/media/calling/CallEngine');
  CallEngine.sharedInstance().start();
}

/** The steps of the member's calls and matches go to the service from time to time. */
export async function reportCallSteps(screen: MainScreen): Promise<void> {
  const { CallRecordStore } = await import('@/media/calling/CallRecordStore');
  const store = CallRecordStore.sharedInstance();
  store.startPolling();
  screen.keep({ remove: store.stopPolling });
}

/** An Android phone rings with a notification while the app is away. */
export const ringByNotification = () => openCallChannel(Strings.callNotices);

/** Pushes that ring an iPhone while the app is closed. */
export function registerVOIPToken(screen: MainScreen): Promise<void> {
  async function register() {
    const token = await NativeBridge.getVOIPToken();
    if (token) await ApiClient.sharedInstance().mePushTokensCreate({ ios_voip: { token } });
  }
  screen.keep(onDeviceEvent('VOIPToken', () => quietly(register)));
  return register();
}

/** Ends the calls that a crash or a reload has left open: the other one hears nothing, and nobody reaches the member. */
export async function hangupOngoingCalls(): Promise<void> {
  // The member may talk in another window.
  if (await isOnlyWindow()) await endOpenCalls();
}
