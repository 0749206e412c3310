import type { Member } from '../../world/Member';

/** Everybody here signs in with this password. */
export const PASSWORD = 'orlem2027';

interface Account {
  email: string;
  fields: Partial<Member> & Record<string, unknown>;
}

const profile = {
  birthday: '1999-04-07',
  gender: true,
  interests: [{ id: 1, title: 'Music' }],
  lat: 25.04,
  lon: 121.53,
};
const taiwan = { ...profile, country: 'TW', languages: [2, 1], favor_languages: [2] };

const buyer = (email: string, name: string, fields: Account['fields']): Account => ({
  email: `${email}@orlem.example`,
  fields: { ...profile, name, country: 'US', languages: [1], ...fields },
});

/** More in some months, nothing in others. */
const topups = (months: number) =>
  Array.from({ length: months }, (_, back) => {
    const topup = back % 5 === 3 ? 0 : 300 + ((back * 370) % 1900);
    return { topup, extra: topup > 1500 ? Math.round(topup / 20) : 0 };
  });

const reached = (email: string, name: string, fields: Account['fields']): Account => ({
  email: `${email}@orlem.example`,
  fields: { ...profile, name, languages: [1], coin: 3000, ...fields },
});

/** Members to try things out with, one for each situation that the app treats differently. */
export const accounts: Account[] = [
  {
    email: 'sam@orlem.example',
    fields: {
      ...profile,
      name: 'Sam',
      country: 'US',
      languages: [1],
      coin: 2000,
      pearl: 50,
      g_level: 12,
      // Friends' faces are clear to members only. This plan brings all that the smaller ones do.
      membership: { is_premium: true, is_star_premium: true, is_match_premium: true },
    },
  },
  {
    email: 'wei@orlem.example',
    fields: {
      ...taiwan,
      name: '小偉',
      coin: 2000,
      index_paging_config: ['all', 'nearby', 'topPicks', 'recommend', 'whoViewsU', 'mask'],
    },
  },
  {
    email: 'admin@orlem.example',
    fields: { ...profile, name: 'Robin', languages: [1], is_admin: true, coin: 10_000 },
  },
  {
    email: 'premium@orlem.example',
    fields: {
      ...profile,
      name: 'Alex',
      languages: [1],
      coin: 5000,
      vip_badge_level: 5,
      membership: { is_premium: true, is_star_premium: true, is_match_premium: true },
      enable_star_grid: true,
    },
  },
  {
    email: 'host@orlem.example',
    fields: {
      ...profile,
      name: 'Jamie',
      gender: false,
      languages: [1],
      is_angel: true,
      is_video_angel: true,
      is_streamer: true,
      tabs: ['match', 'angel', 'forum', 'discover', 'message', 'ollive'],
      angel_price_per_min: 50,
      angel_video_price_per_min: 100,
      allow_video_call: true,
      enable_upload_streamer_background: true,
    },
  },
  // Is asked how they like the app.
  {
    email: 'survey@orlem.example',
    fields: {
      ...profile,
      name: 'Quinn',
      languages: [1],
      nps_config: { enabled: true, scenario: 'login' },
    },
  },
  // Comes into the first live room by himself, once a day.
  {
    email: 'listener@orlem.example',
    fields: {
      ...profile,
      name: 'Riley',
      languages: [1],
      coin: 500,
      force_enter_radio_room_flag: { enabled: true },
    },
  },
  // No name yet: the onboarding begins.
  { email: 'new@orlem.example', fields: { country: 'US' } },
  {
    email: 'newform@orlem.example',
    fields: { country: 'US', new_register_flow_config: { group: 'B' } },
  },
  {
    email: 'banned@orlem.example',
    fields: { ...profile, name: 'Max', banned_config: { is_soft_ban: true } },
  },
  {
    email: 'phone@orlem.example',
    fields: {
      ...profile,
      name: '현우',
      country: 'KR',
      languages: [10],
      favor_languages: [10],
      forum_phone_verified: false,
    },
  },
  {
    email: 'sms@orlem.example',
    fields: {
      ...taiwan,
      name: '阿明',
      sms_phone_verified: false,
      sms_verification_config: { enabled: true, premium_enabled: true, group: 'C' },
    },
  },
  // Without the radar there is something to read while a partner is sought.
  {
    email: 'reader@orlem.example',
    fields: {
      ...profile,
      name: 'Noa',
      languages: [1],
      match_radar_config: { enabled: false, enable: true },
    },
  },

  // Every season at once: the prom, the first of April, the New Year, and cans that are owed.
  {
    email: 'season@orlem.example',
    fields: {
      ...profile,
      name: 'April',
      languages: [1],
      coin: 120,
      has_season: true,
      tabs: ['match', 'star', 'forum', 'message', 'ollive', 'prom', 'foolsday'],
    },
  },
  // Has a tab for games, and meets them wherever they can be.
  {
    email: 'games@orlem.example',
    fields: {
      ...taiwan,
      name: 'Pixel',
      coin: 25,
      insert_game_entry_config: { enabled: true, insert_position: ['live', 'star', 'match'] },
      tabs: ['game', 'match', 'star', 'message', 'ollive'],
    },
  },

  // The forum shows everything that can stand between its posts.
  buyer('forum', 'Robbie', { offer: 'forum', languages: [1, 2], favor_languages: [1] }),

  // Offers: each of these members meets another paywall.
  // Nothing bought yet: the sheets, with free days for calls and matches.
  buyer('plain', 'Ellis', {
    iap_entry_config: { setting: true },
    star_nearby_config: { enabled: true, is_blurred: true },
  }),
  // The free days of calls are used up: all plans at once.
  // The first of those nearby is shown, the others are hidden.
  buyer('trialused', 'Toni', {
    membership: { star_free_trial_redeemed: true },
    star_nearby_config: { enabled: true, is_blurred: true },
    enable_nearby_visitor_list_show_real_info: { enable: true },
  }),
  // Calls whom they like, and is offered everything instead of faster matches.
  buyer('star', 'Kit', { membership: { category: 'star', is_star_premium: true } }),
  // Is never offered free days.
  buyer('notrial', 'Remy', { hide_free_trial: true }),
  // Pays less for the first month, for an hour from the sign-in.
  buyer('introduction', 'Nico', { offer: 'introduction' }),
  // Buys a day, a week or a month, which ends by itself.
  buyer('lite', 'Juno', { enable_lite_premium: true }),
  // Is offered a year with free days.
  buyer('plus', 'Marlo', { enable_plus_premium_v2: true }),
  // Sees the paywalls of before.
  buyer('classic', 'Sasha', {
    vip_intro_v2_config: { enabled: false },
    star_intro_v2_config: { enabled: false },
    match_intro_v2_config: { enabled: false },
    cans_intro_v2_config: { enabled: false },
  }),
  // The free days are offered for an hour from the sign-in.
  buyer('sale', 'Robyn', { offer: 'sale' }),

  // Levels of all kinds: what members have reached, and how far it is to the next one.
  reached('gem', 'Indra', { vip_badge_level: 3, g_level: 42, earlier_experience: 8350 }),
  reached('earl', 'Rowan', {
    vip_badge_level: 7,
    g_level: 55,
    earlier_experience: 10_960,
    is_streamer: true,
    earlier_streams: { followers: 620, max_concurrent_user: 88, streamer_likes: 71_300 },
    earlier_topups: topups(60),
  }),
  reached('king', 'Sage', {
    vip_badge_level: 11,
    g_level: 99,
    earlier_experience: 19_750,
    is_streamer: true,
    is_contracted: true,
    earlier_streams: { followers: 9200, max_concurrent_user: 1400, streamer_likes: 1_100_000 },
    earlier_topups: topups(12),
  }),

  // Here for some time already: she has daily picks, he is offered a first hello and sees who likes him behind a veil.
  buyer('daily', 'Ellie', { gender: false, created_at: '2026-02-14T12:00:00Z' }),
  buyer('wave', 'Toby', {
    created_at: '2026-02-14T12:00:00Z',
    top_picks_config: { variant: 'simple' },
  }),

  // Comes for cans, more with every day in a row.
  buyer('streak', 'Wren', { has_login_streak: true }),

  // One is in a clan, the other leads one.
  buyer('clan', 'Billie', { coin: 600, gender: false }),
  buyer('leader', 'Charlie', { coin: 3000, g_level: 14 }),

  // Has free minutes with hosts.
  buyer('coupon', 'Drew', {
    coin: 30,
    tabs: ['match', 'angel', 'star', 'forum', 'message', 'ollive'],
  }),

  // Too old for everybody's lists: only who searches finds them.
  {
    email: 'search@orlem.example',
    fields: {
      ...profile,
      name: 'Walter',
      birthday: '1958-06-21',
      languages: [1],
      interests: [{ id: 1, title: 'Sailing' }],
    },
  },

  // Has the partner's live product, as a tab.
  buyer('partner', 'Skye', {
    tumo_enabled: true,
    tabs: ['match', 'star', 'forum', 'live', 'message', 'ollive'],
  }),
];
