/*
 * Sends a join request for the signed-in user and, once accepted, adds the clan to the requests in
 * the session.
 */
import { ApiClient } from '@/api/ApiClient';
import { updateUserClanInfo } from '@/core/session/member';
import { session } from '@/core/session/state';

/** Answers whether the service accepted the request. */
export async function askToJoin(group_id: number): Promise<boolean> {
  const user_id = session.user?.id ?? '';
  const { success } = await ApiClient.sharedInstance().requestJoinClan({ group_id, user_id });
  if (!success) return false;
  // Read after the wait, so that changes made meanwhile are not overwritten.
  const { groupConfig } = session.user ?? {};
  const asked = [...(groupConfig?.apply_group_ids ?? []), group_id];
  updateUserClanInfo({ ...groupConfig, apply_group_ids: asked });
  return true;
}
