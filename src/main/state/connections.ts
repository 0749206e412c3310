import { ApiClient } from '@/api/ApiClient';
import { NativeBridge } from '@/core/NativeBridge';
import { session } from '@/core/session/state';
import { UserTabs } from '@/core/UserTabs';
import type { MainScreen } from '../MainScreen';

/** Matches, messages and calls. */
export async function connectMatchServer(): Promise<void> {
  const { SocketManager } = await import('@/realtime/SocketManager');
  const { token = '' } = ApiClient.sharedInstance().authData;
  const socket = SocketManager.sharedInstance();
  await socket.start(token, session.user?.matchServer);
  socket.joinAppEvent();
}

/** The member's presence and calls, from the realtime database. */
export async function connectDatabase(): Promise<void> {
  const { FirebaseManager } = await import('@/realtime/FirebaseManager');
  if (session.user) await FirebaseManager.sharedInstance().login(session.user);
}

/** The second way of live-room messages, for members who can watch live rooms. */
export async function connectRoomMessages(): Promise<void> {
  const id = session.user?.id;
  if (!UserTabs.isOLLiveTabExist() || id === undefined) return;
  const { RTMManager } = await import('@/realtime/RTMManager');
  const messaging = RTMManager.sharedInstance();
  await messaging.logout();
  await messaging.start(id);
}

/** Voice and video. */
export async function startCallEngine(): Promise<void> {
  const { CallEngine } = await import('@/call/CallEngine');
  CallEngine.sharedInstance().start(session.user?.id);
}

/** Signs members who have the partner's live product in to it. */
export async function startPartnerLive(): Promise<void> {
  if (!session.user?.tumoEnabled) return;
  const { KivoLiveManager } = await import('@/api/KivoLiveManager');
  await KivoLiveManager.shareInstance().start();
}

/** The steps of the member's calls and matches go to the service from time to time. */
export async function reportCallSteps(screen: MainScreen): Promise<void> {
  const { CallRecordStore } = await import('@/call/CallRecordStore');
  const store = CallRecordStore.sharedInstance();
  store.startPolling();
  screen.keep({ remove: store.stopPolling });
}

/** Pushes that ring an iPhone while the app is closed. */
export async function registerVOIPToken(): Promise<void> {
  const token = await NativeBridge.getVOIPToken();
  if (token) await ApiClient.sharedInstance().mePushTokensCreate({ ios_voip: { token } });
}

/** Ends the calls that a crash or a reload has left open: the other one hears nothing, and nobody reaches the member. */
export async function hangupOngoingCalls(): Promise<void> {
  const client = ApiClient.sharedInstance();
  await Promise.all([client.hangupOngoingCalls(), client.hangupOngoingFriendsCalls()]);
}
