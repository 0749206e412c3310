import { useEffect, useRef } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { savePromoteUsersDialog, shouldShowPromoteUsersDialog } from '@/core/config/offers';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { useEvent } from '@/core/useEvent';
import type { Navigator } from '@/platform/navigator/types';
import { offerCampaign } from '../../state/offerCampaign';
import { showPromotedMembers } from './promotedMembers';

/** Leads newcomers to a few people. */
async function recommend(navigator: Navigator): Promise<void> {
  if (!(await shouldShowPromoteUsersDialog())) return;
  const members = await ApiClient.sharedInstance().fetchPromoteUserList({ category: 'prompt' });
  if (members.length === 0 || session.callState !== session.CallState.None) return;
  await savePromoteUsersDialog();
  showPromotedMembers(navigator, members);
}

/** What the star tab tells a member who sees it for the first time, or comes back from a paywall. */
export function usePrompts(navigator: Navigator): void {
  const isNew = useRef(true);
  const prompt = () => quietly(() => recommend(navigator));
  useEvent('onWinkListener', prompt);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    if (!isNew.current) return;
    isNew.current = false;
    prompt();
    quietly(() => offerCampaign(navigator));
  }, []);
}
