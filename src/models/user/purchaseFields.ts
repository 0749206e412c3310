import { flag, list, number, raw } from '../serverRecord';
import type { ByPhone, Switch } from './Switch';

/** What the member owns and what they are offered for money: wallet, plans, paywalls, sales and ads. */
export const purchaseFields = {
  /** Cans. */
  coin: number('coin'),
  pearl: number('pearl'),
  /** A host's earnings, in catnip. */
  catnip: number('catnip'),
  enableCashChange: flag('enable_cash_change'),
  catnipsCansExchangeConfig: raw<Switch & { allow_to_ask_for_contract?: boolean }>(
    'catnips_cans_exchange_config',
  ),
  pearlEnabledConfig: raw<Switch & { per_like_cost_pearl?: number }>('pearl_enabled_config'),

  membership: raw<Membership>('membership'),
  /** Another member's plans. */
  membershipInfo: raw<Membership>('membership_info'),
  isVardoPass: flag('is_vardo_pass'),
  isLifetimePremiumAurix: flag('is_lifetime_premium_aurix'),
  iapType: raw<ByPhone<ProductGroupNames>>('iap_type'),
  /** The product groups by name. */
  iapProducts: raw<ByPhone<Record<string, ProductGroup>>>('iap_products'),
  /** The price of one fast pass in cans, and how many seconds it runs. */
  iapPurchases: raw<{ fast_lineup?: number; fast_lineup_waiting_time?: number }>('iap_purchases'),
  /** The can counts of the packs on offer. */
  cansProducts: list<number>('cans_products'),

  enablePlusPremium: flag('enable_plus_premium_v2'),
  enableLitePremium: flag('enable_lite_premium'),
  enableAurixWeeklyPlan: flag('enable_aurix_weekly_plan'),
  enableOnBoardingFreeTrial: flag('enable_on_boarding_free_trial'),
  hideFreeTrial: flag('hide_free_trial'),
  limitedSellConfig: raw<
    Switch & {
      /** A date, or milliseconds since 1970. */
      start_time?: string | number;
      /** Seconds. */
      time_limit?: number;
      hide_free_trial_after_expired?: boolean;
      star?: SaleBanner;
      match?: SaleBanner;
      /** What the banner counts. */
      scenario?: 'time' | 'quota' | 'time_quota';
      animatable?: boolean;
      display_price?: boolean;
      purchase_desc?: string;
      quota?: number;
      quota_desc?: string;
      quota_hint?: string;
      quota_banner_hint?: string;
    }
  >('limited_sell_config'),
  iapIntroductoryConfig: raw<{
    theme_color?: string;
    premium_aurix?: Record<string, unknown>;
    orlem_aurix?: Record<string, unknown>;
  }>('iap_introductory_config'),
  iapIntroductoryConfigV2: raw<IntroductoryOffer & { detail?: { iap_hint?: string } }>(
    'iap_introductory_config_v2',
  ),
  iapIntroductoryConfigV3: raw<IntroductoryOffer>('iap_introductory_config_v3'),
  vipIntroV2Config: raw<
    Intro & {
      show_promoted_item_only?: boolean;
      hot_hint?: string;
      entry_cta?: string;
      more_cta?: string;
    }
  >('vip_intro_v2_config'),
  starIntroV2Config: raw<Intro>('star_intro_v2_config'),
  matchIntroV2Config: raw<Intro>('match_intro_v2_config'),
  premiumAurixIntroConfig: raw<Intro>('premium_aurix_intro_config'),
  cansIntroV2Config: raw<
    Intro & {
      hot_hint?: string;
      show_upgrade_button?: boolean;
      upgrade_hint?: string;
      upgrade_cta?: string;
    }
  >('cans_intro_v2_config'),
  /** `hello_products`: the cans of a pack and the hellos it buys. */
  helloIntroConfig: raw<
    Intro & { hot_hint?: string; hello_products?: { cans: number; amount: number }[] }
  >('hello_intro_config'),
  ticketIntroConfig: raw<Switch & { ticket_products?: unknown[] }>('ticket_intro_config'),
  iapEntryConfig: raw<{ setting?: unknown }>('iap_entry_config'),
  cansIapBlockConfig: raw<Switch & { should_block?: boolean }>('cans_iap_block_config'),
  /** `display_cycle`: seconds between two hints. */
  vipIapBlockConfig: raw<Switch & { should_block?: boolean; display_cycle?: number }>(
    'vip_iap_block_config',
  ),
  subscriptionViewStyleConfig: raw<{ group?: string }>('subscription_view_style_config'),

  adDisabled: flag('ad_disabled'),
  adInfo: raw<ByPhone<{ bannerSize?: string; unitID?: string }>>('ad_info_v2'),
  interstitialAdConfig: raw<{
    enable_leave_waiting_ad?: boolean;
    enable_match_hangup_ad?: boolean;
    enable_friend_calling_ad?: boolean;
  }>('interstitial_ad_config'),
  nativeAdDisplayConfig: raw<{ forum_list?: boolean; forum_comment?: boolean }>(
    'native_ad_display_config',
  ),
};

export interface Membership {
  is_premium?: boolean;
  is_star_premium?: boolean;
  is_new_ios_star_premium?: boolean;
  is_match_premium?: boolean;
  /** The top plan. */
  is_premium_aurix?: boolean;
  star_free_trial_redeemed?: boolean;
  match_free_trial_redeemed?: boolean;
  /** The store's id of the plan, and its length in the plan's unit. */
  product_id?: string;
  amount?: number;
  /** Begins with "vip" for the VIP plans. */
  category?: string;
}

/** Which product group each kind of purchase takes, by the experiment the member is in. */
export interface ProductGroupNames {
  direct?: string;
  direct_star?: string;
  taplytics?: string[];
  taplytics_bundle?: Record<string, string>[];
  discounted_vip_bundle?: { vip?: string };
  plus_bundle_v2?: { vip?: string };
  consumable_vip_bundle?: { vip?: string };
}

export interface ProductGroup {
  /** Store ids. */
  all?: string[];
  coin?: ProductRecord[];
  membership?: ProductRecord[];
  premium_aurix_membership?: ProductRecord[];
  specific_premium_membership?: ProductRecord[];
}

export interface ProductRecord {
  /** The store's id. */
  id: string;
  type?: 'consumable' | 'auto_renew_subscription';
  membership?: { amount?: number; unit?: string };
  /** US dollars. */
  price?: number;
  /** The cans of a pack. */
  count?: number;
  /** The one that the service recommends. */
  highlight?: boolean;
}

interface SaleBanner {
  title?: string;
  desc?: string;
  top_color?: string;
  bottom_color?: string;
}

export interface IntroductoryOffer extends Switch {
  /** Seconds since 1970. */
  assigned_at?: number;
  /** Seconds. */
  time_limit?: number;
  purchase_desc?: string;
  theme_color?: string;
  premium_aurix?: OfferTexts;
  orlem_aurix?: OfferTexts;
}

/** `{0}` stands for a price. */
interface OfferTexts {
  title?: string;
  item_name?: string;
  original_price?: string;
  price_hint?: string;
  price?: string;
  privilege?: string[];
  iap_hint?: string;
  cta?: string;
}

interface Intro extends Switch {
  dialog_color?: string;
  buy_cta?: string;
  intro_pager?: IntroPage[];
}

/** One page of a paywall's introduction. */
export interface IntroPage {
  id?: number | string;
  scenario?: string;
  title?: string;
  desc?: string;
  icon_image?: string;
  icon_font?: string;
  icon_color?: string;
  background_color?: string;
  border_color?: string;
  subIcon?: { backgroundColor?: string; text?: string; icon?: string };
}
