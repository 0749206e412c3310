import { session } from '@/core/session/state';
import {
  PurchaseIntroBtn as Btn,
  PurchaseIntroFeature as Feature,
} from '@/core/tracking/ButtonNames';
import type { Navigator } from '@/platform/navigator/types';
import { type IntroPager, PurchaseController } from '@/purchase/PurchaseController';

/** The actions in a masked list: the tracked button in each of the two lists, and the first pages of the paywall. */
const wanted = {
  profile: [Btn.WhoViewsUListBuy, Btn.NearListBuy, 'CallOnlineList', 'NearBy'],
  hello: [Btn.WhoViewsUWinkBuy, Btn.NearWinkBuy, 'FreeWink', 'FreeWink'],
  call: [Btn.WhoViewsUCallBuy, Btn.NearCallBuy, 'CallOnlineList', 'CallOnlineList'],
  more: [Btn.WhoViewsURefreshBuy, Btn.NearRefreshBuy, 'CallOnlineList', 'NearBy'],
  post: [Btn.WhoViewsUArticleBuy, Btn.NearArticleBuy, 'CallOnlineList', 'NearBy'],
  see: [Btn.WhoViewsUBuy, Btn.NearBuy, 'SeeFriendPic', 'NearBy'],
} as const satisfies Record<string, readonly [string, string, IntroPager, IntroPager]>;

/** Offers the membership that unlocks the list. */
export function offerUnmasking(
  action: keyof typeof wanted,
  contentType: string | undefined,
  navigator: Navigator,
): void {
  const [visitorsBtn, nearbyBtn, visitorsPage, nearbyPage] = wanted[action];
  const isVisitors = contentType === 'whoViewsU';
  void new PurchaseController(navigator).showIntro(action === 'see' ? 'star_premium' : 'premium', {
    introBtnEvent: {
      btnName: isVisitors ? visitorsBtn : nearbyBtn,
      btnFeature: isVisitors ? Feature.WhoViewsU : Feature.NearbyList,
    },
    initIntroIndex: isVisitors ? visitorsPage : nearbyPage,
  });
}

/** By list: the tracked names of the hello button there and on profiles opened from it, and their group. */
const helloButtons: Readonly<Record<string, readonly [string, string, string]>> = {
  recommend: [Btn.ReccomandedWinkBuy, Btn.ReccomandedProfileWinkBuy, Feature.Wink],
  whoViewsU: [Btn.WhoViewsUWinkBuy, Btn.WhoViewsUProfileWinkBuy, Feature.WhoViewsU],
  starNearby: [Btn.NearWinkBuy, Btn.NearProfileWinkBuy, Feature.NearbyList],
};
const elsewhere = [Btn.WinkBuy, Btn.OnlineAllProfileWinkBuy, Feature.Wink] as const;

interface FromWhere {
  contentType?: string;
  isInList?: boolean;
  navigator: Navigator;
}

/** Offers the membership for sending hellos to anybody. */
export function offerHellos({ contentType = '', isInList, navigator }: FromWhere): void {
  const [inList, onProfile, btnFeature] = helloButtons[contentType] ?? elsewhere;
  const isNext = isInList || session.user?.membership?.is_match_premium;
  void new PurchaseController(navigator).showIntro(isNext ? 'premium' : 'star_premium', {
    introBtnEvent: { btnName: isInList ? inList : onProfile, btnFeature },
    initIntroIndex: 'FreeWink',
  });
}
