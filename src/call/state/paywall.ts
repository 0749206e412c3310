import { session } from '@/core/session/state';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import type { Navigator } from '@/platform/navigator/types';
import { type IntroPager, PurchaseController } from '@/purchase/PurchaseController';

const { CallBuy } = PurchaseIntroBtn;
const { Call, WhoViewsU, NearbyList } = PurchaseIntroFeature;

/** By the list in which a member was called: how the button is named there, on a profile opened from it, and its group. */
const buttons: {
  readonly [contentType: string]: readonly [inList: string, onProfile: string, string];
} = {
  starAll: [CallBuy, PurchaseIntroBtn.OnlineAllProfileCallBuy, Call],
  recommend: [
    PurchaseIntroBtn.ReccomandedCallBuy,
    PurchaseIntroBtn.ReccomandedProfileCallBuy,
    Call,
  ],
  whoViewsU: [
    PurchaseIntroBtn.WhoViewsUCallBuy,
    PurchaseIntroBtn.WhoViewsUProfileCallBuy,
    WhoViewsU,
  ],
  starNearby: [PurchaseIntroBtn.NearCallBuy, PurchaseIntroBtn.NearProfileCallBuy, NearbyList],
};

/** Where the call was pressed. */
export interface PressedIn {
  contentType?: string;
  /** "star_online" for a profile that was opened from a list. */
  viewFrom?: string;
  initIntroIndex?: IntroPager;
}

/** Offers the membership with which members may be called. */
export function openCallPaywall(
  navigator: Navigator,
  { contentType = '', viewFrom, initIntroIndex }: PressedIn = {},
): void {
  const [inList, onProfile, btnFeature] = buttons[contentType] ?? [CallBuy, CallBuy, Call];
  void new PurchaseController(navigator).showIntro(
    session.user?.membership?.is_match_premium ? 'premium' : 'star_premium',
    {
      introBtnEvent: { btnName: viewFrom === 'star_online' ? onProfile : inList, btnFeature },
      initIntroIndex,
    },
  );
}
