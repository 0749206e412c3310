import { ApiClient } from '@/api/ApiClient';
import { shouldShowRadioStreamerRecommendPromotion } from '@/core/config/campaigns';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';

/** As many as fit on a small phone. */
const HOSTS = 9;

/** Newcomers can follow some hosts at once, until they have answered. */
export const offerStreamers: Occasion = async ({ navigator }) => {
  if (!shouldShowRadioStreamerRecommendPromotion()) return false;
  const hosts = await ApiClient.sharedInstance().fetchRecommendStreamersList({
    mode: 'all',
    limit: HOSTS,
    offset: 0,
  });
  if (!hosts?.length) return false;
  const { recommendStreamers } = await import('../components/StreamerPicker');
  if (!isMemberFree()) return false;
  recommendStreamers(navigator, hosts);
  return true;
};

let isGiftTold = false;
forgetAtLogout(() => {
  isGiftTold = false;
});

/** After that they hear what is waiting for them in the live rooms, and are led into one. */
export const offerLiveGift: Occasion = async ({ navigator }) => {
  if (isGiftTold || !session.hasShownRadioStreamerRecommendPromotion || !session.freeGift)
    return false;
  const { findHotStreamer } = await import('../state/findHotStreamer');
  const host = await findHotStreamer();
  if (!host) return false;
  const { showLiveGift } = await import('../showLiveGift');
  const { joinAngelRadio } = await import('@/live/openLiveRoom');
  if (!isMemberFree()) return false;
  showLiveGift(navigator, () => joinAngelRadio(host, navigator));
  isGiftTold = true;
  return true;
};
