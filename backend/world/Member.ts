interface Address {
  url: string;
}

/** A picture in all the sizes and forms under which the app looks for it. */
export interface Picture extends Address {
  id: number;
  asset: Address & { thumb: Address; normal: Address };
  thumb: Address;
  normal: Address;
  medium: Address;
  clear: Address & { normal: Address; medium: Address };
  review_status: 'none' | 'pending' | 'passed' | 'rejected';
}

export interface Voice {
  id: number;
  asset: Address;
  duration: number;
}

/** The figures for a streamer's level. */
export interface StreamerFigures {
  followers: number;
  max_concurrent_user: number;
  streamer_likes: number;
}

/**
 * A member, held as the record that the member's own device receives: every property has the name the app reads.
 * The part that other members see is decided in `records/member.ts`.
 */
export interface Member {
  readonly id: number;
  /** Another one after a new password. */
  token: string;
  /** Missing until the profile is filled in. */
  name?: string;
  email?: string;
  /** The accounts with which the member signs in. */
  google_email?: string;
  apple_email?: string;
  /** True for a man. */
  gender?: boolean;
  /** Year-month-day. */
  birthday?: string;
  country: string;
  created_at: string;
  intro?: string;
  interests: { id?: number; title: string }[];
  languages: number[];
  /** That of their app, by its two letters: what the service says to them is written in it. */
  language?: string;
  picture?: Picture;
  profile_picture?: Picture;
  profile_pictures: Picture[];
  voice?: Voice;
  voice_type?: string;
  target_label?: string;
  lat?: number;
  lon?: number;

  orientation: number;
  favor_age_min: number;
  favor_age_max: number;
  favor_distance: number;
  favor_languages: number[];

  coin: number;
  pearl: number;
  likes_count: number;
  /** When the last of them was sent. */
  waves_spent_at?: number;
  match_ticket: number;
  gender_ticket: number;
  /** Tickets that move the member forward in the waiting line. */
  speed_boosts: number;
  /** One of them is spent, and waits for the line. */
  has_spent_boost?: boolean;
  /** Gets cans for coming every day. */
  has_login_streak?: boolean;
  membership: {
    is_premium?: boolean;
    is_star_premium?: boolean;
    is_match_premium?: boolean;
    is_premium_aurix?: boolean;
    star_free_trial_redeemed?: boolean;
    match_free_trial_redeemed?: boolean;
    product_id?: string;
    category?: string;
    amount?: number;
    unit?: string;
  };
  /** An offer that runs for a while from the sign-in, or everything that the forum can show. */
  offer?: 'introduction' | 'sale' | 'forum';
  /** Everything seasonal is on for them. */
  has_season?: boolean;
  prom_enroll?: boolean;
  /** Whom the prom has brought together with them. */
  prom_date?: number;
  enable_sensitive_content?: boolean;
  signed_in_at?: number;
  /** When the first profile was written; those who were here before this world began have no such moment. */
  joined_at?: number;
  /** Minutes in the spotlight that were bought and have not begun. */
  boost_minutes: number;
  /** The pictures of badges that were won. */
  badges: string[];
  /** The experience with which the member came into this world. It makes up the G level. */
  earlier_experience: number;
  /** Cans topped up in the months before this one, and those given on top; the last month comes first. */
  earlier_topups?: { topup: number; extra: number }[];
  /** The member's figures in live rooms before this world began. */
  earlier_streams?: StreamerFigures;
  is_contracted?: boolean;

  /** Where the friendship of a match has its price. Some apps say yes by themselves at the end of the talk. */
  match_restriction_config?: {
    enabled: boolean;
    invitation_price: number;
    enable_auto_approve?: boolean;
  };

  is_admin: boolean;
  is_angel: boolean;
  /** A host who may be seen. */
  is_video_angel?: boolean;
  is_streamer: boolean;
  /** Their live room is a game hall. */
  is_royal_room?: boolean;
  angel_price_per_min: number;
  angel_video_price_per_min: number;
  allow_video_call: boolean;
  /** Everybody may listen to the calls of this host. */
  is_peep_free_call?: boolean;
  /** Since when others find the member in the lists; missing while they do not. */
  created_channel_at?: string;
  /** The subject of their live rooms. */
  category?: string;
  /** The subject under which a paid host takes calls. */
  angel_category?: string;
  vip_badge_level: number;
  g_level: number;
  hide_badge: boolean;
  /** Wants no sexual talk. */
  safe_mode?: boolean;
  hide_join_message: boolean;
  is_pic_locked: boolean;
  /** The place of the first locked picture. */
  pic_lock_start_at?: number;
  profile_unlock_price: number;
  /** What the service vouches for on the profile. */
  official?: boolean;
  is_reality_identify?: boolean;
  authentication_status?: 'pending' | 'passed';
  is_friendly?: boolean;
  /** Here to be greeted: hellos to them cost nothing. */
  is_star_like_free?: boolean;
  is_selected?: boolean;
  streamer_source?: string;
  school_info?: { school_name: string; school_domain: string }[];
  is_school_account?: boolean;
  /** The mail that went to the school has been opened. */
  email_verified?: boolean;
  mate_speed_boost_expired_at?: string;
  live_campaign_tags?: {
    text: string;
    color: string;
    background_color: string;
    campaign_url: string;
  }[];
  nickname_changed_count: number;

  tabs: string[];
  default_tab: string;
  banned_config?: { is_hard_ban?: boolean; is_soft_ban?: boolean };
}

/** The address of a member's face; nothing while it is looked at, or when it was refused. */
export const shownFace = ({ profile_picture: picture }: Member): string | undefined =>
  ['none', 'passed'].includes(picture?.review_status ?? '') ? picture?.thumb.url : undefined;
