import { ApiClient } from '@/api/ApiClient';
import { updateStreamerLevel } from '@/core/session/member';
import { FirebaseManager } from '@/realtime/FirebaseManager';

/** The host's level, as everybody in the room sees it. */
export async function setupStreamerLevel(): Promise<void> {
  const level = await ApiClient.sharedInstance().fetchStreamerLevel();
  if (!level) return;
  updateStreamerLevel(level);
  FirebaseManager.sharedInstance().setRadioRoomStreamerLevel({ ...level });
}
