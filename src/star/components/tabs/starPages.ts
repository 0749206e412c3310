import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { ContentType } from '../../state/contentTypes';

const titleOfPicks = () =>
  session.user?.topPicksConfig?.variant === 'simple'
    ? Strings.topPicksView_whoLikesMe
    : Strings.topPicksView_title;

/**
 * The pages of the star tab, by the service's names. Each has one list, except for the paid hosts, who have several,
 * and for pages with other content.
 */
const starPages = {
  premium: { contentType: 'premium', title: () => Strings.onlineTabView_selected },
  all: { contentType: 'starAll', title: () => Strings.onlineTabView_all },
  nearby: { contentType: 'starNearby', title: () => Strings.onlineTabView_nearby },
  lead: { contentType: 'lead', title: () => 'Leads' },
  topPicks: { contentType: undefined, title: titleOfPicks },
  recommend: { contentType: 'recommend', title: () => Strings.onlineTabView_recommend },
  whoViewsU: { contentType: 'whoViewsU', title: () => Strings.onlineTabView_whoViewsU },
  mask: { contentType: undefined, title: () => Strings.onlineTabView_nearbyMasks },
} as const satisfies Record<string, { contentType?: ContentType; title: () => string }>;

export type StarPage = keyof typeof starPages;
const isStarPage = (name: string): name is StarPage => Object.hasOwn(starPages, name);

export const contentTypeOf = (page: Exclude<StarPage, 'topPicks' | 'mask'>) =>
  starPages[page].contentType;
export const titleOf = (page: StarPage) => starPages[page].title();

/** Only these use the member's filter. */
export const hasFilter = (page: StarPage) => ['premium', 'all', 'nearby'].includes(page);

/** The member's pages, in the service's order, without unknown ones. */
export function starPagesOf(user: User | undefined): StarPage[] {
  if (!user?.starNearbyConfig?.enabled) return ['all'];
  const pages = (user.indexPagingConfig ?? ['all', 'nearby']).filter(isStarPage);
  return pages.length > 0 ? pages : ['all'];
}

/** Pages that are marked for members without the membership. */
export function isTeased(page: StarPage, user: User | undefined): boolean {
  if (user?.membership?.is_star_premium) return false;
  if (page === 'topPicks') return !user?.topPicksConfig?.hide_online;
  return page === 'nearby' || (page === 'whoViewsU' && !user?.whoViewsYouConfig?.hide_online);
}
