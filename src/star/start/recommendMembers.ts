/*
 * Shows a dialog of recommended members when its turn has come and the member is free. The result
 * tells whether it was shown.
 */
import { ApiClient } from '@/api/ApiClient';
import { savePromoteUsersDialog, shouldShowPromoteUsersDialog } from '@/core/config/offers';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { Occasion } from '@/core/mainScreen/Occasion';

/** Recommends a few members, every few days. */
export const recommendMembers: Occasion = async ({ navigator }) => {
  if (!(await shouldShowPromoteUsersDialog())) return false;
  const members = await ApiClient.sharedInstance().fetchPromoteUserList({ category: 'prompt' });
  // Looked at after the request, since the member may have become busy while it ran.
  if (members.length === 0 || !isMemberFree()) return false;
  const { showPromotedMembers } = await import('../components/tabs/promotedMembers');
  // Saved only when there is somebody to show, so an empty answer does not use up the turn.
  await savePromoteUsersDialog();
  showPromotedMembers(navigator, members);
  return true;
};
