/*
 * Shows a teaser that opens the rewards screen, but only while the user's config has
 * `match_bubble` set. A press reports the click before it pushes the screen, which gets the same
 * title as the teaser.
 */
import { RewardedBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { Teaser } from '@/ui/Teaser';

interface RewardedBubbleProps {
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
}

/** Leads to what videos bring today. */
export function RewardedBubble({ navigator, buttonClickEvent }: RewardedBubbleProps) {
  // A missing user or config counts as switched off.
  if (!useUser()?.rewardedEntryConfig?.match_bubble) return null;
  const title = Strings.rewardedView_title;
  function open() {
    buttonClickEvent(RewardedBtn.ClickRewardedBubble);
    navigator.push({ screen: 'views.RewardedView', title });
  }
  return <Teaser picture={ImageAssets.img_float_rewards_2} title={title} onPress={open} />;
}
