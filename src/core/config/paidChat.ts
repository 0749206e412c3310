import { sameId } from '../sameId';
import { getFavorLanguages, isZHLanguage } from '../session/languages';
import { type Id, session } from '../session/state';
import type { ActionBanner } from './banners';
import type { ServerTab } from './categories';
import { forLanguage, isKnown, isWithin } from './entries';
import type { Marquee } from './marquees';

interface SidedTabs {
  male_angel?: ServerTab[];
  female_angel?: ServerTab[];
}

/** A host completes it by talking to `goal` different members. */
export interface CallMission {
  enabled?: boolean;
  /** Seconds until the next mission. */
  duration?: number;
  goal?: number;
  hint?: string;
  title?: string;
}

export interface PaidChatConfig {
  premium_chat_tab?: {
    [K in 'tabs_v4' | 'tabs_ja' | 'tabs_ko' | 'tabs_th' | 'tabs_en']?: SidedTabs;
  } & { marquee?: string; marquee_v2?: Marquee; enable_night_topic_v2?: boolean };
  premium_chat_freemium?: {
    enabled?: boolean;
    starts_at?: string;
    ends_at?: string;
    marquee?: string;
  };
  premium_chat_campaign?: {
    enabled?: boolean;
    enabled_v2?: boolean;
    url?: string;
    banner?: { display?: boolean };
    cover?: { display_v2?: boolean; url?: string };
    banners?: ActionBanner[];
  };
  premium_chat_angel_call_mission?: CallMission;
  premium_chat_angel_call_mission_jp?: CallMission;
  /** The first two limits are spelt so by the service. */
  premium_chat_calling_banner?: {
    enabled?: boolean;
    minium_vip_badge_level?: number;
    minium_talk_time?: number;
    url?: string;
  };
  call_darling?: { enabled?: boolean; random_factor?: number; main_target?: Id; url?: string };
  foolsday_config?: { enabled?: boolean; list?: Id[] };
}

const NEWEST_TAB = 2;

const getPremiumTabConfig = () => session.config?.premium_chat_tab ?? {};

/** The tabs of paid chat: a host sees those of its own gender, everybody else the other gender's hosts. */
export function getPremiumTabV4(): ServerTab[] {
  const { user } = session;
  const { tabs_v4, tabs_ja, tabs_ko, tabs_th, tabs_en } = getPremiumTabConfig();
  const language = forLanguage(getFavorLanguages(), {
    zh: tabs_v4,
    ja: tabs_ja,
    ko: tabs_ko,
    th: tabs_th,
    other: tabs_en,
  });
  const showsMen = Boolean(user?.gender) === Boolean(user?.isAngel);
  const tabs = language?.[showsMen ? 'male_angel' : 'female_angel'] ?? [];
  return tabs.filter(
    (tab) => isKnown(tab, NEWEST_TAB) && (tab.api !== 'video_angels' || user?.enableAngelVideoCall),
  );
}

/** A period in which paid chat needs no membership. */
export function isPremiumChatFreemium(): boolean {
  const { enabled, enable_freemium } = session.user?.premiumChatConfig ?? {};
  const { enabled: isOn, starts_at, ends_at } = session.config?.premium_chat_freemium ?? {};
  const isAlways = !starts_at && !ends_at;
  return Boolean(enabled && enable_freemium && isOn && (isAlways || isWithin(starts_at, ends_at)));
}

const freemiumMarquee = () => session.config?.premium_chat_freemium?.marquee;

function chineseMarquee(): Marquee | undefined {
  const { marquee_v2 } = getPremiumTabConfig();
  return isZHLanguage() && marquee_v2?.enabled ? marquee_v2 : undefined;
}

export const shouldShowPremiumTabMarquee = () =>
  isPremiumChatFreemium() ? freemiumMarquee() !== '' : Boolean(chineseMarquee());

export const getPremiumTabMarqueeText = () =>
  (isPremiumChatFreemium() ? freemiumMarquee() : chineseMarquee()?.text) || false;

export const getPremiumTabMarqueeAction = () => chineseMarquee()?.action ?? false;

const campaign = () => session.config?.premium_chat_campaign;
const seesCampaign = () => isZHLanguage() && session.user?.premiumChatConfig?.enabled;

export const shouldShowAngelCampaignBanner = () =>
  Boolean(
    seesCampaign() &&
      (campaign()?.enabled || campaign()?.enabled_v2) &&
      campaign()?.banner?.display,
  );

export const getAngelCampaignBanners = () => campaign()?.banners ?? [];

export const shouldShowAngelCampaignCover = () =>
  Boolean(seesCampaign() && campaign()?.enabled_v2 && campaign()?.cover?.display_v2);

export const getAngelCampaignURL = () => campaign()?.url;
export const getAngelCampaignCoverURL = () => campaign()?.cover?.url;

/** In a call with a host, from a level and a length of the call on. */
export function shouldShowCallingBanner(talkSeconds: number): boolean {
  const banner = session.config?.premium_chat_calling_banner;
  if (!banner?.enabled) return false;
  const { minium_vip_badge_level = 0, minium_talk_time = 0 } = banner;
  return (
    (session.user?.vipBadgeLevel ?? 0) > minium_vip_badge_level && talkSeconds > minium_talk_time
  );
}

export const getCallingBannerURL = () => session.config?.premium_chat_calling_banner?.url;

/** Whether a special sound rings instead of the usual tone: always for one member, else by the draw of a lot. */
export function shouldPlayCallDarling(otherId?: Id): boolean {
  const { enabled, main_target, random_factor = 0 } = session.config?.call_darling ?? {};
  if (!enabled || !session.user?.premiumChatConfig?.enabled) return false;
  if ([session.user.id, otherId].some((id) => sameId(id, main_target))) return true;
  return random_factor > 0 && Math.floor(Math.random() * random_factor) === 0;
}

export const getCallDarlingUrl = () => session.config?.call_darling?.url;

/** Members who are shown as hosts on the first of April. */
export function getFoolsdayFakeAngel(id: Id): boolean {
  const { enabled, list } = session.config?.foolsday_config ?? {};
  return Boolean(enabled && list?.some((one) => sameId(one, id)));
}
