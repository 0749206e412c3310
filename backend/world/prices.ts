/** Prices in cans, and the levels for privileges. They hold whatever a device says. */
export const MESSAGE_PRICE = 5;
export const MEGAPHONE_PRICE = 100;
export const FAST_LINEUP_PRICE = 100;
export const INVITATION_PRICE = 50;
export const RENAMING_PRICE = 100;
/** The locked picture of a post. */
export const PRIVATE_PICTURE_PRICE = 30;
/** The fewest cans in an envelope. */
export const LEAST_ENVELOPE = 100;

export const bullets = [
  {
    bullet_type: 'normal',
    category: 'normal',
    coin: 5,
    text_limit: 30,
    colours: ['#5B4B8A', '#7D62B5'],
  },
  {
    bullet_type: 'advanced',
    category: 'normal',
    coin: 20,
    text_limit: 50,
    colours: ['#B5557A', '#E58A6B'],
  },
  {
    bullet_type: 'vip',
    category: 'vip',
    coin: 50,
    text_limit: 60,
    colours: ['#8A6A1F', '#E0B04F'],
  },
];

/** From which VIP level on. */
export const vipPrivileges = {
  badge: 1,
  join_effect: 2,
  bullet_comment: { normal: 0, advanced: 0, vip: 3 },
  upload_streamer_background: 5,
  forum_attach_public_pic: 0,
  hide_v_level: 7,
  silent_join: 9,
  noble_gift: 6,
  free_bullet_comment: 10,
  customized_gift: 10,
};

export const hostPrices = {
  angel_price_range: [50, 100, 200],
  angel_video_price_range: [100, 150, 200, 300],
};
