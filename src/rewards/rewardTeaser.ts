/*
 * Returns the props of a teaser for the rewards screen, or undefined when the user's config
 * doesn't ask for one.
 */
import { session } from '@/core/session/state';
import { RewardedBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import type { TeaserProps } from '@/ui/Teaser';

/** Leads to today's rewards for videos. */
export function rewardTeaser(
  navigator: Navigator,
  buttonClickEvent: (name: string) => void,
): TeaserProps | undefined {
  // Reads the session directly, without a hook, so a later change of the user shows only when this
  // is called again.
  if (!session.user?.rewardedEntryConfig?.match_bubble) return undefined;
  const title = Strings.rewardedView_title;
  return {
    picture: ImageAssets.img_float_rewards_2,
    title,
    // Reports the click before leaving for the screen.
    onPress() {
      buttonClickEvent(RewardedBtn.ClickRewardedBubble);
      navigator.push({ screen: 'views.RewardedView', title });
    },
  };
}
