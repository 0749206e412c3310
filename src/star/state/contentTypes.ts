import { getEventScheduleName, getLiveTab, type ServerTab } from '@/core/config/categories';
import { getPremiumTabV4 } from '@/core/config/paidChat';

/** Every list of the star tab, of the paid hosts' tab and of the live tab. A number names a tab of the service. */
export type ContentType =
  | 'starAll'
  | 'starNearby'
  | 'recommend'
  | 'whoViewsU'
  /** For a host: the members who may be called. */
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

/** In some languages the live tab begins with the page of events, which is no list. */
const firstRooms = () => (getEventScheduleName() ? 1 : 0);

/** The list that also has the pinned rooms, the followed hosts and what else concerns all live rooms. */
export const mainLiveList = (): ContentType => `live_${firstRooms()}`;

/** What the service says about the tab that a list shows. */
export function serverTabOf(contentType: ContentType): ServerTab | undefined {
  const place = Number(contentType.split('_')[1]);
  return kindOf(contentType) === 'rooms'
    ? getLiveTab()[place - firstRooms()]
    : getPremiumTabV4()[place];
}
