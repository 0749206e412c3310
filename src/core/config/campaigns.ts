/*
 * Picks the campaign pieces to show now from the session's configuration and user: bubbles,
 * promotions, a floating picture and streamer recommendations. Switch, language or region, version
 * and time window decide, as far as a piece has them. The session's flags for what was already
 * promoted are only read here. Dismissing the floating picture is the one write, and it changes
 * the held configuration itself.
 */
import { oneOf } from '../oneOf';
import { getFavorLanguages, isZHLanguage } from '../session/languages';
import type { Region } from '../session/regions';
import { type Id, session } from '../session/state';
import type { ActionBanner } from './banners';
import { forLanguage, isKnown, isOpenOrWithin, isWithin, ofRegion } from './entries';

interface CampaignBubble {
  starts_at?: string;
  ends_at?: string;
  float_url?: string;
  float_text?: string;
  campaign_url?: string;
}

interface CampaignFloat {
  enabled?: boolean;
  image?: string;
  action?: { type?: 'profile' | 'browser'; extra_value?: string };
}

interface StreamerPromotion {
  enabled?: boolean;
  user_id?: Id;
  image?: string;
}

export interface CampaignConfig {
  radio_campaign_bubble?: { [L in 'ja' | 'ko' | 'ar' | 'th' | 'hk' | 'tw']?: CampaignBubble[] };
  radio_promotion?: ActionBanner[];
  radio_campaign_global_float_v2?: { [R in Region]?: CampaignFloat };
  radio_campaign_streamer_promotion?: StreamerPromotion;
}

const NEWEST_PROMOTION = 1;

export function getCampaignBubbles(language = getFavorLanguages()): CampaignBubble[] {
  const { ja, ko, ar, th, hk, tw } = session.config?.radio_campaign_bubble ?? {};
  // The table has no `other`, so a language that it does not name ends up with an empty list.
  const bubbles = forLanguage(language, { ja, ko, ar, th, hk, zh: tw }) ?? [];
  return bubbles.filter(({ starts_at, ends_at }) => isOpenOrWithin(starts_at, ends_at));
}

/**
 * Both time bounds are needed here, unlike for the bubbles: a promotion without an end is left
 * out.
 */
const promotions = () =>
  (session.config?.radio_promotion ?? []).filter(
    (entry) =>
      entry.enabled &&
      entry.filter_languages === getFavorLanguages() &&
      isKnown(entry, NEWEST_PROMOTION) &&
      isWithin(entry.start_time, entry.end_time),
  );

/** One of the campaigns to promote, until one was promoted in this run. */
export function getPromotingRadioCampaign(): ActionBanner | undefined {
  if (session.hasPromotedCampaign) return undefined;
  return oneOf(promotions());
}

export const getCampaignGlobalFloat = () =>
  ofRegion(session.config?.radio_campaign_global_float_v2);

/** Hides the campaign's picture until the app starts again. */
export function dismissCampaignGlobalFloat() {
  // This is the held entry and not a copy, so once it is switched off `ofRegion` passes over it.
  const entry = getCampaignGlobalFloat();
  if (entry) entry.enabled = false;
}

/** The streamer to promote, until that was done in this run. */
export function getRadioStreamerPromotionInfo(): StreamerPromotion | undefined {
  if (session.hasShownRadioStreamerPromotion || !isZHLanguage()) return undefined;
  const promotion = session.config?.radio_campaign_streamer_promotion;
  return promotion?.enabled ? promotion : undefined;
}

/**
 * `isOn` is a constant declared further down, which works because it is read only when this
 * function is called.
 */
export const shouldShowRadioStreamerRecommendPromotion = () =>
  isOn(session.user?.enabledRecommendedStreamerPopup) &&
  !session.hasShownRadioStreamerRecommendPromotion;

/** The service sends this switch as a flag or as a record with the flag inside. */
const isOn = (value?: boolean | { enabled?: boolean }) =>
  Boolean(typeof value === 'object' ? value?.enabled : value);
