/*
 * Composes the pictures around buying and rewards: small coins and badges, offers, gifts, banners
 * and tall paywall grounds. Shared drawings are placed by offsets from the middle of each picture
 * and scaled to fit, and later parts cover earlier ones. The offers exist in three languages and
 * are built by one function, whose results are then handed out under names that end in the
 * language. Everything is drawn once, when the module loads, so the constants used by the big
 * table have to stand above it.
 */
import { cat } from '../../tools/pictures/cat';
import { mark } from '../../tools/pictures/mark';
import { girl, roundPortrait } from '../../tools/pictures/person';
import { glow, gradient, picture, square } from '../../tools/pictures/picture';
import { backdrop, plate, scene } from '../../tools/pictures/scenes';
import { art, at, box, disc, glyph, path, ring, stroke } from '../../tools/pictures/shapes';
import { type Language, text } from '../../tools/pictures/text';
import { can, cans, capsule, crown, pearl, spark } from '../../tools/pictures/things';

/** A tag with words, a little askew so that it catches the eye. */
const tag = (width: number, words: string, language: Language, size = 15) =>
  at(
    0,
    0,
    box(width, size * 1.75, size * 0.87, gradient(['#FFB27A', '#F0476C'])) +
      text(words, { size, language }),
    { turn: -4 },
  );

/**
 * Shown twice per language: at size 13 on a tag 76 wide and at size 15 on one 104 wide. The tag's
 * width is fixed and does not follow the words, so a longer wording has to be tried on the narrow
 * one.
 */
const offer = { tw: '限時優惠', en: 'SPECIAL', kr: '특별 할인' };
/**
 * The English name is by far the longest with its 12 characters, which is why the banner sets it
 * at 25 and the two others at 31.
 */
const bundle = { tw: '超級禮包', en: 'Super Bundle', kr: '슈퍼 패키지' };
/**
 * Stands alone on the discount ticket, at size 18 on a shape 72 wide, so there is room for a short
 * word only.
 */
const half = { tw: '特價', en: 'SALE', kr: '할인' };

/**
 * Language picks the wording from the three tables above and is also passed on with each text. The
 * type admits just the languages those tables have, so a fourth one needs an entry in each of them
 * first. The ticket's outline runs clockwise from its upper left corner; the two arcs of radius 6
 * turn the other way and so bite a half circle out of the left and right edges, between -6 and 6.
 */
const bundlePictures = <L extends 'tw' | 'en' | 'kr'>(language: L) => ({
  campaign: square(
    80,
    at(0, -8, art('wrapped-gift', 58)),
    at(27, -30, spark(14, 'gold')),
    at(0, 28, tag(76, offer[language], language, 13)),
  ),
  discount: picture(
    72,
    40,
    path(
      'M-36-14Q-36-20-30-20H30Q36-20 36-14V-6A6 6 0 0 0 36 6V14Q36 20 30 20H-30Q-36 20-36 14V6A6 6 0 0 0-36-6Z',
      'gold',
    ),
    text(half[language], { size: 18, language, colour: '#8A2A1E' }),
  ),
  banner: picture(
    375,
    144.5,
    at(-128, 8, cans(3), { scale: 0.9 }),
    at(132, 2, art('wrapped-gift', 88)),
    at(
      0,
      -12,
      text(bundle[language], { size: language === 'en' ? 25 : 31, language, colour: 'gold' }),
    ),
    at(0, 28, tag(104, offer[language], language, 15)),
    at(-72, -50, spark(16, 'gold')),
    at(78, -48, spark(12)),
    at(66, 52, spark(10, 'gold')),
  ),
});

/**
 * Each language's three pictures are made together here, and the table below only gives them their
 * names.
 */
const [tw, en, kr] = [bundlePictures('tw'), bundlePictures('en'), bundlePictures('kr')];

/**
 * The stroke comes last so that it crosses out the gift. It ends at 18 to either side and 18 up or
 * down, about 25.5 from the middle, and so stays within the ring of radius 27.
 */
const soldOut =
  ring(27, 3, 'white', 0.9) + glyph('gift', 30, 'white') + stroke('M-18 18L18-18', 3, 'ember');

/**
 * The keys are the names by which the app asks for a picture. They are merged with those of the
 * other groups, where a later group silently replaces an equal name, so a new key must be unique
 * among all groups. Colours of eight digits carry their opacity in the last two: the beams of the
 * light go from 00, unseen, to 66, which is 40 percent.
 */
export const store = {
  can_s: square(20, at(0, 0, can(), { scale: 0.44 })),
  icon_pearl: square(20, at(0, 0, pearl, { scale: 0.46 })),
  stair_icon_cans: square(72, at(0, 0, cans(3), { scale: 0.76 })),
  icon_popup_can_2: scene(120, 'violet', at(0, 4, cans(6), { scale: 0.6 })),
  mission_pearls: scene(
    120,
    'violet',
    at(-16, 8, pearl, { scale: 1.1 }) +
      at(17, 8, pearl, { scale: 1.1 }) +
      at(0, -14, pearl, { scale: 1.2 }),
  ),
  img_gashapon: square(16, at(0, 0, capsule('ember'), { scale: 0.38 })),
  pearl_gacha_badge: plate(
    56,
    'violet',
    at(-5, 2, capsule('rose'), { scale: 0.85 }) + at(13, 11, pearl, { scale: 0.42 }),
  ),
  daily_coin_reload: plate(
    64,
    'slate',
    at(0, 2, can(), { scale: 0.9 }) +
      at(19, 19, disc(10, 'mint') + glyph('arrow-clockwise-bold', 14)),
  ),

  badge_fastMatch: plate(48, 'rose', glyph('lightning-fill', 28)),
  badge_starCall: plate(48, 'mint', glyph('phone-call-fill', 27)),
  badge_premium: plate(48, 'gold', glyph('crown-simple-fill', 28)),
  badge_reward: plate(48, 'violet', glyph('gift-fill', 27)),
  iap_fastMatch: scene(160, 'rose', art('rocket', 60)),
  iap_starCall: scene(160, 'mint', glyph('phone-call-fill', 54)),
  iap_premium: scene(
    160,
    'gold',
    at(0, 6, cat('happy'), { scale: 0.8 }) + at(0, -34, crown('gold'), { scale: 0.85 }),
  ),
  iap_cans: scene(160, 'violet', at(0, 4, cans(6), { scale: 0.6 })),
  imgIap_sellan: picture(
    104,
    120,
    at(0, 12, cat('happy'), { scale: 0.92 }),
    at(0, -36, crown('gold'), { scale: 1.05 }),
    at(-38, -44, spark(12)),
    at(40, -30, spark(9)),
  ),

  img_gift_soldout: square(64, soldOut),
  img_newbie_gift: square(
    64,
    at(0, 2, art('wrapped-gift', 52)),
    at(22, -22, art('japanese-symbol-for-beginner', 22)),
  ),
  img_float_rewards_2: square(
    100,
    at(0, 4, art('wrapped-gift', 76)),
    at(0, 32, can(), { scale: 0.7 }),
    at(36, -36, spark(16, 'gold')),
  ),
  img_float_orlem_cat_divination: square(
    56,
    at(0, 3, cat('happy'), { scale: 0.4 }),
    at(20, -18, spark(12, 'gold')),
  ),
  img_float_voice_divination: square(
    56,
    at(0, 3, art('crystal-ball', 44)),
    at(20, -18, spark(12, 'gold')),
  ),
  img_float_compensation: square(
    100,
    at(0, -2, art('envelope', 76)),
    at(0, 8, can(), { scale: 1 }),
    at(34, -34, spark(14, 'gold')),
  ),

  img_float_cny: square(
    100,
    at(0, -2, art('red-envelope', 76)),
    at(26, 26, art('firecracker', 34)),
    at(-34, -34, spark(14, 'gold')),
  ),

  stair_campaign_icon_tw: tw.campaign,
  stair_campaign_icon_en: en.campaign,
  stair_campaign_icon_kr: kr.campaign,
  stair_discount_tw: tw.discount,
  stair_discount_en: en.discount,
  stair_discount_kr: kr.discount,
  stair_bundle_banner_tw: tw.banner,
  stair_bundle_banner_en: en.banner,
  stair_bundle_banner_kr: kr.banner,

  icon_spotlight: square(24, glyph('lamp-pendant-fill', 24)),
  icon_fill_spotlight: square(24, glyph('lamp-pendant-fill', 24, 'gold')),
  icon_spotlight_orange: square(16, glyph('lamp-pendant-fill', 16, 'gold')),
  icon_graphic_circle: plate(32, 'gold', glyph('lamp-pendant-fill', 20)),
  image_circle_background: square(160, ring(72, 4, 'gold'), ring(78, 1.5, 'gold', 0.5)),
  image_banner_spotlight: backdrop(
    343,
    70,
    {
      colours: ['#7B3FE4', '#F0476C', '#FF9A5C'],
      from: [0.38, 0],
      corner: 12,
      direction: [0, 0, 1, 0.3],
    },
    at(134, 2, cat('happy'), { scale: 0.56 }),
  ),

  image_banner_star_premium: backdrop(
    343,
    120,
    {
      colours: ['#0B3B3A', '#0F6B52', '#14936C'],
      from: [0.26, 0],
      corner: 12,
      direction: [0, 0, 1, 0.3],
    },
    at(88, 0, roundPortrait(girl, 44)),
    at(124, 30, disc(16, 'mint') + glyph('phone-fill', 18)),
  ),

  img_vip_bg: paywall(['#7B4FE0', '#34206E', '#0A0A0C'], 'crown'),
  img_vip_new_bg: paywall(['#4A6BF0', '#20296E', '#0A0A0C'], 'wrapped-gift'),
  img_vip_299_bg: paywall(['#E0487A', '#5E1A3C', '#0A0A0C'], 'heart-with-ribbon'),
  img_aurix_bg: paywall(['#B08A3A', '#42331A', '#0A0A0C'], 'gem-stone'),
  img_vip_recommend: square(20, at(0, 0, mark(15))),
  img_light: picture(
    375,
    358,
    path('M-40 179L-187-179H187L40 179Z', gradient(['#FFE49B00', '#FFE49B66'], [0, 0, 0, 1])),
    path('M-26 179L-90-179H90L26 179Z', gradient(['#FFE49B00', '#FFF4D699'], [0, 0, 0, 1])),
  ),
  img_deco_royal_levelup: picture(
    120,
    16,
    stroke('M-58 0H-16M16 0H58', 1.5, gradient(['#A78C56', '#FFE190', '#A78C56'], [0, 0, 1, 0])),
    spark(14, 'gold'),
    at(-12, 0, spark(7, 'gold')),
    at(12, 0, spark(7, 'gold')),
  ),
  // Behind a badge of the same size, which has wings of its own.
  img_levelup_royal_banner_deco: square(
    208,
    disc(104, glow('#FFE49B80', '#FFC46640', '#FFC46600')),
    ring(84, 1.5, 'gold', 0.5),
  ),
};

/**
 * Has to remain a function declaration: the table above calls it while the module loads, and a
 * constant arrow function down here would not be set by then. The subject and its three sparks lie
 * between -340 and -190, where -406 is the upper edge, so the whole lower half is left to the
 * ground.
 */
function paywall(colours: readonly string[], subject: string) {
  return backdrop(
    375,
    812,
    { colours, from: [0, -0.3], direction: [0, 0, 0, 1] },
    at(0, -250, art(subject, 150)),
    at(-92, -330, spark(26)),
    at(96, -190, spark(18)),
    at(88, -340, spark(12)),
  );
}
