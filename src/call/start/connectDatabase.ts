import { session } from '@/core/session/state';

/** The member's presence and calls, from the realtime database. */
export async function connectDatabase(): Promise<void> {
  const { FirebaseManager } = await import('@/realtime/FirebaseManager');
  if (session.user) await FirebaseManager.sharedInstance().login(session.user);
}
