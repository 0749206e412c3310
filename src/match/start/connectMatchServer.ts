/*
 * Loads the socket code on demand, starts the socket with the client's token and joins the app's
 * events only after the start has resolved.
 */
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { untilLoaded } from '@/platform/launch/untilLoaded';

/** For matches, messages, calls. */
export async function connectMatchServer(): Promise<void> {
  const { SocketManager } = await untilLoaded(() => import('@/realtime/SocketManager'));
  const { token = '' } = ApiClient.sharedInstance().authData;
  const socket = SocketManager.sharedInstance();
  await socket.start(token, session.user?.matchServer);
  socket.joinAppEvent();
}
