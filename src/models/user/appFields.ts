/*
 * Ties each name the app uses to the key the server sends it under, along with the kind of value
 * expected there. `MemberRecord` spreads this object with the other groups into one `serverRecord`
 * call, so a property name repeated in a later group would replace the one here. The type
 * arguments of `raw` exist only at compile time and check nothing by themselves when data arrives.
 * The settings objects are shared state: the survey methods set `enabled` to false on
 * `inAppSurveyConfig` and `NPSConfig` to keep a survey from coming twice in a run. `tumoId` is
 * built with `unsent`, as it has no server key.
 */
import { flag, list, number, raw, record, records, text, unsent } from '../serverRecord';
import type { Hours, Switch } from './Switch';

/**
 * Used in two shapes: `ratingConfig` nests two of these, while `ratingRewardConfig` carries the
 * same four texts directly beside `enabled`.
 */
interface Dialog {
  title?: string;
  desc?: string;
  okButton?: string;
  cancelButton?: string;
}

/** How the app as a whole works for the member: tabs, services, partners, campaigns and rewards. */
export const appFields = {
  tabs: list<string>('tabs'),
  defaultTab: text('default_tab'),
  /** The hours that count as night. A text in their place makes every hour night. */
  openPeriod: raw<Hours | string>('open_period'),
  currentVersionIsAwesome: flag('current_version_is_awesome'),
  enableNewAppEventTracking: flag('enable_new_app_event_tracking'),
  enableAppsflyer: flag('enable_appsflyer_events'),
  enableNewOnlineStatus: flag('enable_new_online_status'),
  enableOtherUserOnlineStatus: flag('enable_other_user_online_status'),
  forceEnterRadioRoomFlag: raw<Switch & { default_set_live_tab?: boolean }>(
    'force_enter_radio_room_flag',
  ),

  matchServer: text('match_server'),
  firebaseToken: text('firebase_token'),
  firebaseConfig: raw<{ database_url?: string }>('firebase_config'),
  agoraInfo: raw<{ app_key?: string }>('agora_info'),
  agora: record('AgoraToken', 'agora'),
  webrtcServers: records('WebRTCServer', 'webrtc_servers'),
  xirsysInfo: raw<Record<string, unknown>>('xirsys_info'),
  hangupButtonVariant: number('hangup_button_variant'),
  voiceTutorialSetup: raw<Switch & { variant?: number | string }>('voice_tutorial_setup'),
  enableCallingFeedback: flag('enable_calling_feedback'),

  /** The partner's live-streaming product. */
  tumoEnabled: flag('tumo_enabled'),
  tumoToken: text('tumo_access_token'),
  tumoPushEnabled: flag('tumo_push_enabled'),
  hideTumo: flag('hide_tumo'),
  /** The member's id there, known after signing in to it. */
  tumoId: unsent<string>(),

  /** The offer in the bar of the match tab. */
  campaigns: raw<
    Switch & {
      title?: string;
      /**
       * Two levels may be missing here, the button and its text, so a reader needs a fallback for
       * both.
       */
      button?: { text?: string };
      link?: string;
      open_browser?: boolean;
    }
  >('campaigns'),
  rozidarCampaign: raw<
    Switch & { image_url?: string; description?: string; cta?: string; url?: string }
  >('rozidar_campaign'),
  brivoCampaign: raw<
    Switch & {
      /**
       * `shouldShowBrivoCampaign` looks at `enabled` alone and stores its mark before it answers
       * true. The one showing on this device is therefore used up even when these fields are
       * absent.
       */
      image_url?: string;
      title?: string;
      desc?: string;
      cta_text?: string;
      cta_link?: string;
    }
  >('brivo_campaign_v2'),
  vezuCampaignConfig: raw<
    Switch & {
      /**
       * Compare ids only after bringing them to one type: 7 and "7" are not equal under `===`.
       */
      id?: number | string;
      /**
       * Banner and cover each have an image and an address, all optional on their own, so an image
       * can come without its address.
       */
      banner_image_url?: string;
      banner_url?: string;
      cover_image_url?: string;
      cover_url?: string;
    }
  >('vezu_campaign_config'),
  onboardingTutorialConfig: raw<Switch & { action?: string; banner_url?: string; url?: string }>(
    'onboarding_tutorial_config',
  ),
  promEnroll: flag('prom_enroll'),
  promWebPages: raw<{ before_enroll_page?: string; enrolled_page?: string }>('prom_web_pages'),
  cnyConfig: raw<Switch & { url?: string }>('cny_config'),
  foolsdayConfig: raw<{ url?: string }>('foolsday_config'),
  enableVoiceDivination: flag('enable_voice_divination'),
  enableTarvelVoiceDivination: flag('enable_tarvel_voice_divination'),
  enableOrlemCatDivination: flag('enable_orlem_cat_divination'),

  rewardList: list<{ type: string; coin?: number }>('reward_list'),
  loginContinuallyInfo: raw<{ status?: string; day?: number; coin?: number }>(
    'login_continually_info',
  ),
  /** Cans for each day in a row. */
  loginContinuallyReward: list<number>('login_continually_reward'),
  loginMissionEnabledConfig: raw<
    Switch & {
      /**
       * Separate from the `enabled` of the whole mission: either can be set without the other.
       */
      advertise_redeem_pearl_enabled?: boolean;
      advertise_redeem_pearl_amount?: number;
    }
  >('login_mission_enabled_config'),
  rewardedEntryConfig: raw<{ match_bubble?: boolean }>('rewarded_entry_config'),
  enableDiamondReward: raw<Switch & { visible?: boolean; url?: string; image?: string }>(
    'enable_diamond_reward',
  ),
  pearlGachaConfig: raw<Switch>('enable_tab_pearl_gacha'),
  enableRedeemCoupon: flag('enable_redeem_coupon'),
  androidCompensation: raw<Switch & { link?: string }>('android_compensation'),

  ratingConfig: raw<
    Switch & {
      scenario?: string;
      only_first?: boolean;
      only_show_first?: boolean;
      /**
       * Both dialogs can be missing even when `enabled` is true.
       */
      first_dialog?: Dialog;
      second_dialog?: Dialog;
    }
  >('rating_config_v2'),
  ratingRewardConfig: raw<Switch & Dialog>('rating_reward_config'),
  inAppSurveyConfig: raw<Switch & { scenario?: string; reward?: number; link?: string }>(
    'in_app_survey_config',
  ),
  NPSConfig: raw<Switch & { scenario?: string; link?: string }>('nps_config'),
};
