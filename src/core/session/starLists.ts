import type { Interest } from '@/models/Interest';
import type { User } from '@/models/User';
import { EventBus } from '../EventBus';

declare module '../EventBus' {
  interface Events {
    /** What these lists go by has changed, such as the member's filter. */
    ForceUpdateStarList: undefined;
  }
}

const pages = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
const pageIds = pages.flatMap((page) => [`live_${page}`, `premium_${page}`] as const);

/** Every list of the star, angel and live tabs. Its cache stands on the session under this name. */
export const starListIds = [
  ...(['starAll', 'starNearby', 'recommend', 'whoViewsU', 'lead', 'night', 'live'] as const),
  'premium',
  ...pageIds,
] as const;

export interface StarListCacheEntry {
  /** When the first load of the list was stored, in milliseconds. */
  fetchTime?: number;
  list?: User[];
  pin?: User[];
  followingStreamerList?: User[];
  meta?: Record<string, unknown>;
  interests?: Interest[];
  offset?: number;
  /** The signed-in member as the list shows it. */
  user?: User;
}

export type StarLists = { [K in (typeof starListIds)[number]]?: StarListCacheEntry };

/** Makes every list of the star, angel and live tabs load anew. */
export const clearStarCache = () => EventBus.emit('ForceUpdateStarList');
