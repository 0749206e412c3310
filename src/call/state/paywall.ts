import { session } from '@/core/session/state';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import type { Navigator } from '@/platform/navigator/types';
import { type IntroPager, PurchaseController } from '@/purchase/PurchaseController';

const { CallBuy } = PurchaseIntroBtn;
const { Call, WhoViewsU, NearbyList } = PurchaseIntroFeature;

/** For each list of members: the reported names of its button in the list and on a profile, and its group. */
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

/** The pressed button's place. */
export interface PressedIn {
  contentType?: string;
  /** "star_online" for a profile that was opened from a list. */
  viewFrom?: string;
  initIntroIndex?: IntroPager;
}

/** Offers the membership that allows calls. */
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
