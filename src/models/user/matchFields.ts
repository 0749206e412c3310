import { flag, list, number, raw, text } from '../serverRecord';
import type { Hours, Switch } from './Switch';

/** Random matches: whom the member looks for, and how the match tab works for them. */
export const matchFields = {
  /** 1 men, 2 women, 3 both. */
  orientation: number('orientation'),
  favorAgeMin: number('favor_age_min'),
  favorAgeMax: number('favor_age_max'),
  /** Language ids. The first decides everything that differs by region. */
  favorLanguages: list<number>('favor_languages'),
  /** Kilometres; above 10,000 shown as 10. */
  favorDistance: number('favor_distance'),
  /** Seconds until the match location may change again. */
  canMotified: number('can_motified'),
  matchFilterConfig: raw<{ distance?: boolean; gender?: boolean; age?: boolean }>(
    'match_filter_config',
  ),
  /** Filters other than the default cost cans. */
  enabledFilterLimit: flag('enabled_filter_limit'),
  genderFilterConfig: raw<{ cans_per_match?: number; duration_per_match?: number }>(
    'gender_filter_config',
  ),
  enableMatchChangeLocationExperiment: flag('enable_match_change_location_experiment'),
  enableMatchIntentFilter: flag('enable_match_intent_filter'),
  matchIntentConfig: raw<
    Switch & { intent_type?: string; premium_only?: boolean; cta?: string; cta_link?: string }
  >('match_intent_config'),
  enableSafeModeFilterPrompting: flag('enable_safe_mode_filter_prompting'),

  matchTicket: number('match_ticket'),
  enableMatchTicket: flag('enable_match_ticket'),
  /** Tickets for the filter by gender and age. */
  genderTicket: number('gender_ticket'),
  genderTicketConfig: raw<Switch & { first_filter_flag?: boolean }>('gender_ticket_config'),
  enableDailyLimit: flag('enable_daily_limit'),
  dailyLimitConfig: raw<{
    cans_per_match?: number;
    reload_amount?: number;
    reload_at_local_time?: string;
  }>('daily_limit_config'),
  matchTimeRestrictionConfig: raw<Switch & { available?: boolean; trial_ends_at?: string }>(
    'match_time_restriction_config',
  ),
  /** `invitation_price`: cans for asking a partner to become friends; `match_call_duration`: seconds. */
  matchRestrictionConfig: raw<
    Switch & {
      invitation_price?: number;
      match_call_duration?: number;
      enable_auto_approve?: boolean;
    }
  >('match_restriction_config'),
  /** The hours at which matching is open, and what the closed tab shows. */
  lockMatchConfig: raw<
    Switch & {
      open_period?: Hours;
      theme?: 'lock' | 'normal';
      enroll_number?: number;
      desc?: string;
    }
  >('lock_match_config'),
  matchPunishmentConfig: raw<Punishment>('match_punishment_config'),
  groupMatchPunishmentConfig: raw<Punishment>('group_match_punishment_config'),
  /** Until then matches have no limit. */
  mateSpeedBoostExpiredAt: text('mate_speed_boost_expired_at'),
  enableSpeedUp: flag('enable_speed_up'),
  canJumpForFree: flag('can_jump_for_free'),
  /** Cans; 0 for free. */
  backgroundWaitingConfig: raw<Switch & { price?: number }>('background_waiting_config'),

  schoolMatchConfig: raw<{
    match_enabled?: boolean;
    display_button?: boolean;
    hint_bubble_text?: string;
    school_name?: string;
    school_email?: string;
    open_period?: Hours;
    url?: string;
  }>('school_match_config_v2'),
  schoolMatchCampaignConfig: raw<{ display_bubble?: boolean }>('school_match_campaign_config'),
  groupChatConfig: raw<Switch & { decide_time?: number; cta?: string }>('group_chat_config'),

  matchButtonTitle: text('match_button_title'),
  hintBubbleText: text('hint_bubble_text'),
  /** "default", or a special theme such as "ghost". */
  matchTheme: text('match_theme'),
  enableMatchThemeToggle: flag('enable_match_theme_toggle'),
  noCatConfig: raw<Switch & { title?: string; desc?: string }>('no_cat_config'),
  onlineBar: raw<{ display?: boolean; intent?: 'profile' | 'match' }>('online_bar'),
  /** `enabled` puts the radar in the ad's place, `enable` shows the changing hints. */
  matchRadarConfig: raw<
    Switch & {
      enable?: boolean;
      display_map?: boolean;
      display_timer?: boolean;
      hints?: string[];
      first_hint?: string;
    }
  >('match_radar_config'),
  waitingGallery: raw<
    Switch & {
      enable?: boolean;
      gallery?: { link: string; preview_title?: string; preview_img?: string; key?: string }[];
    }
  >('waiting_gallery'),

  enableMatchConfirmPrompt: flag('enable_match_confirm_prompt'),
  enableMatchSMSVerification: flag('enable_match_sms_verification'),
  enableFirstMatchHint: flag('enable_first_match_hint'),
  /** Two options of the awesome match. */
  enableSweetChild: flag('enable_sweet_child'),
  enableRichMan: flag('enable_rich_man'),

  hideMatchAvatar: flag('hide_match_avatar'),
  hideMatcherConfig: raw<{
    hide_name?: boolean;
    hide_age?: boolean;
    hide_distance?: boolean;
    hide_intro?: boolean;
  }>('hide_matcher_config'),
  enableMatchRandomNickname: flag('enable_match_random_nickname'),
  randomNickname: text('random_nickname'),
  enableMatchTopicHint: flag('enable_match_topic_hint'),
  enableGroupMatchTopicHint: flag('enable_group_match_topic_hint'),
  enableXmasGift: flag('enable_xmas_gift'),
  enableMatchReport: flag('enable_match_report'),
  /** "v2" for the newer look, as below. */
  matchDialogStyle: text('match_dialog_style'),
  friendConfirmStyle: text('friend_confirm_style'),
  enableAutoRematch: flag('enable_auto_rematch'),
  enableMatchRecordBlur: flag('enable_match_record_blur'),
};

/** For members who hang up early. */
interface Punishment extends Switch {
  /** Seconds to wait after the first hang-up, the second, and so on. */
  punishment?: number[];
  /** Seconds after which the count begins anew. */
  refresh_cycle?: number;
}
