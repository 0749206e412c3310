import { EventBus } from '@/core/EventBus';
import {
  PurchaseIntroBtn as Btn,
  PurchaseIntroFeature as Feature,
} from '@/core/tracking/ButtonNames';
import type { Navigator } from '@/platform/navigator/types';
import type { IntroPager, PaywallRequest } from '@/ui/requests';
import type { ContentType } from './contentTypes';

/** What a member wants to do in a list that is masked: the button's name in each of the two, and the first page. */
const wanted = {
  profile: [Btn.WhoViewsUListBuy, Btn.NearListBuy, 'CallOnlineList', 'NearBy'],
  hello: [Btn.WhoViewsUWinkBuy, Btn.NearWinkBuy, 'FreeWink', 'FreeWink'],
  call: [Btn.WhoViewsUCallBuy, Btn.NearCallBuy, 'CallOnlineList', 'CallOnlineList'],
  more: [Btn.WhoViewsURefreshBuy, Btn.NearRefreshBuy, 'CallOnlineList', 'NearBy'],
  see: [Btn.WhoViewsUBuy, Btn.NearBuy, 'SeeFriendPic', 'NearBy'],
} as const satisfies Record<string, readonly [string, string, IntroPager, IntroPager]>;

const kinds: Partial<Record<keyof typeof wanted, PaywallRequest['kind']>> = { see: 'star_premium' };

/** Offers the membership with which the list is open. */
export function offerUnmasking(
  action: keyof typeof wanted,
  contentType: ContentType,
  navigator: Navigator,
): void {
  const [visitorsBtn, nearbyBtn, visitorsPage, nearbyPage] = wanted[action];
  const isVisitors = contentType === 'whoViewsU';
  EventBus.emit('OpenPremiumPaywall', {
    navigator,
    kind: kinds[action] ?? 'premium',
    introBtnEvent: {
      btnName: isVisitors ? visitorsBtn : nearbyBtn,
      btnFeature: isVisitors ? Feature.WhoViewsU : Feature.NearbyList,
    },
    firstPage: isVisitors ? visitorsPage : nearbyPage,
  });
}
