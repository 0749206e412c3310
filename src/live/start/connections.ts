import { UserTabs } from '@/core/mainScreen/UserTabs';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';

/** The second channel for room messages, for members who can watch live rooms. */
export async function connectRoomMessages(): Promise<void> {
  const id = session.user?.id;
  if (!UserTabs.isOLLiveTabExist() || id === undefined) return;
  quietly(async () => (await import('../messages/restrictedWords')).fetchRestrictWords());
  const { RTMManager } = await import('@/realtime/RTMManager');
  const messaging = RTMManager.sharedInstance();
  await messaging.logout();
  await messaging.start(id);
}

/** After a crash the host's calls may still be public. */
export async function closePeepMode(): Promise<void> {
  if (session.user?.isStreamer) await (await import('../room/peepMode')).endPeepMode();
}
