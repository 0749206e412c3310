import { getEventScheduleName, getLiveTab, type ServerTab } from '@/core/config/categories';
import { getPremiumTabV4 } from '@/core/config/paidChat';

/** All lists of the star tab, the tab of paid hosts and the live tab. Numbers refer to the service's tabs. */
export type ContentType =
  | 'starAll'
  | 'starNearby'
  | 'recommend'
  | 'whoViewsU'
  /** For hosts: members whom they may call. */
  | 'lead'
  | 'night'
  | 'premium'
  | `premium_${number}`
  | `live_${number}`;

export type ListKind = 'members' | 'hosts' | 'rooms';

export function kindOf(contentType: ContentType): ListKind {
  if (contentType.startsWith('live')) return 'rooms';
  return contentType.startsWith('premium') || contentType === 'night' ? 'hosts' : 'members';
}

/** In some languages the live tab begins with the page of events, which has no list. */
const firstRooms = () => (getEventScheduleName() ? 1 : 0);

/** The main list, with the pinned rooms, followed hosts and campaigns. */
export const mainLiveList = (): ContentType => `live_${firstRooms()}`;

/** The service's data about a list's tab. */
export function serverTabOf(contentType: ContentType): ServerTab | undefined {
  const place = Number(contentType.split('_')[1]);
  return kindOf(contentType) === 'rooms'
    ? getLiveTab()[place - firstRooms()]
    : getPremiumTabV4()[place];
}
