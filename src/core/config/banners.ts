import type { User } from '@/models/User';
import { getFavorLanguages, servedLanguage } from '../session/languages';
import { servedAs } from '../session/regions';
import { type Id, session } from '../session/state';
import { isKnown, isOpenOrWithin } from './entries';

/** A picture that does something when it is tapped. */
export interface ActionBanner {
  enabled?: boolean;
  version?: number;
  start_time?: string;
  end_time?: string;
  filter_languages?: number;
  /** The places where it may stand. */
  display_at?: string[];
  gender?: 'male' | 'female' | 'all';
  /** Before the campaign banners of its place. */
  show_first?: boolean;
  name_id?: string;
  banner_title?: string;
  img_url?: string;
  banner_url?: string;
  banner?: string;
  /** Fills the screen when the campaign is promoted. */
  promotion_banner_url?: string;
  action?: string;
  campaign_url?: string;
  event_page_url?: string;
  show_event_schedule?: boolean;
  user_id?: Id;
  action_user_id?: Id;
  article_id?: Id;
  hashtag?: string;
  url?: string;
}

interface RoyalRoomBanner {
  filter_languages?: number;
  enabled?: boolean;
  /** The streamer whose room the banner opens. */
  user?: Partial<User>;
  banner_url?: string;
}

export interface BannerConfig {
  angel_live_action_banner?: ActionBanner[];
  schedule_banner?: ActionBanner[];
  royal_room_banner?: RoyalRoomBanner[];
}

const NEWEST_ACTION_BANNER = 9;
const NEWEST_SCHEDULE_BANNER = 8;

const isLive = (newest: number) => (banner: ActionBanner) =>
  banner.enabled && isKnown(banner, newest) && isOpenOrWithin(banner.start_time, banner.end_time);

/** On the match tab some banners are for men or women only. */
function isForMember({ display_at, gender }: ActionBanner): boolean {
  if (!display_at?.includes('match') || !gender || gender === 'all') return true;
  return gender === (session.user?.gender ? 'male' : 'female');
}

/** An entry that cannot be read means that the list is damaged: then none of it is shown. */
function allOrNone(banners: () => ActionBanner[] | undefined): ActionBanner[] {
  try {
    return banners() ?? [];
  } catch {
    return [];
  }
}

const getAngelLiveActionBanner = () =>
  allOrNone(() =>
    session.config?.angel_live_action_banner
      ?.filter(isLive(NEWEST_ACTION_BANNER))
      .filter(isForMember),
  );

/** The schedule's banners for the member. Those that name no language are for everybody. */
export const getScheduleBanner = () =>
  allOrNone(() =>
    session.config?.schedule_banner
      ?.filter(isLive(NEWEST_SCHEDULE_BANNER))
      .filter(
        ({ filter_languages }) =>
          filter_languages === undefined || filter_languages === servedAs(servedLanguage()),
      ),
  );

export const getRoyalRoomBanner = () =>
  (session.config?.royal_room_banner ?? []).filter(
    (banner) => banner.enabled && banner.filter_languages === getFavorLanguages(),
  );

/** A partner's campaign, which comes first in the forum. */
function partnerBanner(): ActionBanner[] {
  const { enabled, banner_image_url, banner_url } = session.user?.vezuCampaignConfig ?? {};
  if (!enabled || !banner_image_url || !banner_url) return [];
  return [{ action: 'openURL', banner_url: banner_image_url, url: banner_url }];
}

/** What stands in a place for members of a language: the one that they like best, unless the place has its own. */
export const getBannersAt = (place: string, language = servedLanguage()): ActionBanner[] => [
  ...(place === 'forum' ? partnerBanner() : []),
  ...getAngelLiveActionBanner().filter(
    ({ display_at, filter_languages }) =>
      display_at?.includes(place) && filter_languages === servedAs(language),
  ),
];
