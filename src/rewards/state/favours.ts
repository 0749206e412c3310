import { ApiClient } from '@/api/ApiClient';
import { mayRequestAds } from '@/core/ads/consent';
import { openStorePage, sendByLine } from '@/core/otherApps';
import { settings } from '@/core/settings';
import { Strings } from '@/i18n/Strings';
import { openUrl } from '@/platform/links';
import { shareText } from '@/platform/share';
import { requestStoreReview } from '@/platform/store';
import type { GlyphName } from '@/ui/IconSelection';

/** The favours for free cans, by the service's names: their look, their words, and what the member does for them. */
const favours = {
  rating: {
    icon: 'icon_star',
    text: Strings.ratingReward,
    // Without a store page the system asks itself.
    follow: () => openStorePage().catch(requestStoreReview),
  },
  fp: {
    icon: 'icon_heart',
    text: Strings.fanpageReward,
    follow: () => openUrl(settings.FANPAGE_URL),
  },
  li: {
    icon: 'icon_message',
    text: Strings.lineReward,
    follow: () => sendByLine(Strings.lineShareMessage),
  },
  fb: { icon: 'icon_contact', text: Strings.facebookReward },
  sh: { icon: 'icon_edit', text: Strings.shareStoreReward },
  ad: { icon: 'icon_play', text: Strings.adReward },
} satisfies Record<string, { icon: GlyphName; text: string; follow?: () => unknown }>;

type FavourType = keyof typeof favours;

export interface Favour {
  readonly type: FavourType;
  readonly coin: number;
  readonly icon: GlyphName;
  readonly text: string;
  /** Runs when the cans have come. */
  readonly follow?: () => unknown;
}

const isKnown = (type: string): type is FavourType => type in favours;

/** The favours that are still open, in the service's order. Videos need the member's consent to ads. */
export async function findFavours(): Promise<readonly Favour[]> {
  const user = await ApiClient.sharedInstance().fetchUserInfo();
  const hasAds = await mayRequestAds().catch(() => false);
  return (user?.rewardList ?? []).flatMap(({ type, coin = 0 }) =>
    isKnown(type) && (type !== 'ad' || hasAds) ? [{ type, coin, ...favours[type] }] : [],
  );
}

/** Answers whether the member has passed the invitation on. */
export const inviteFriends = () => shareText(Strings.lineShareMessage);
