/*
 * Turns the session's `androidCompensation` into the props of a teaser whose press hands the link
 * to `openCompensation`, or gives undefined when there is nothing to claim or no link to open.
 */
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import type { TeaserProps } from '@/ui/Teaser';
import { openCompensation } from './openCompensation';

/** Leads members to the cans that they are owed. */
export function compensationTeaser(navigator: Navigator): TeaserProps | undefined {
  // Read anew at each call, so after a claim has set `enabled` to false the next call gives no
  // teaser.
  const { enabled, link } = session.user?.androidCompensation ?? {};
  if (!enabled || !link) return undefined;
  return {
    picture: ImageAssets.img_float_compensation,
    title: Strings.partyView_googlePlayReimburseTitle,
    text: Strings.partyView_googlePlayReimburseDesc,
    onPress: () => openCompensation(link, navigator),
  };
}
