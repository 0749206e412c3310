import { ApiClient } from '@/api/ApiClient';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';

/** A host on air can be listened to for nothing; off air their calls are private again. */
export async function endPeepMode(): Promise<void> {
  if (!session.user?.isAngel) return;
  const { success, peep_mode } = await ApiClient.sharedInstance().toggleAngelPeepMode(false);
  if (success) changeUser({ isPeepFreeCall: peep_mode });
}
