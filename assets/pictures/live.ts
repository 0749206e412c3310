/*
 * Draws the pictures of live rooms: crowns and places, contests, red envelopes, treasure and
 * monster scenes, name cards and gifts. Small functions hold the forms that come back with another
 * colour, sign or place, and `live` calls them beside pictures drawn on the spot. Shapes are
 * strings of SVG set around the middle of the picture, so a width of 375 runs from -187.5 to
 * 187.5, and what comes later covers what came before. Places are counted from 0 in the code and
 * from 1 in the drawing.
 */
import { cat } from '../../tools/pictures/cat';
import { glow, gradient, picture, square } from '../../tools/pictures/picture';
import { backdrop, scene } from '../../tools/pictures/scenes';
import { art, at, box, disc, path, ring, stroke } from '../../tools/pictures/shapes';
import { text } from '../../tools/pictures/text';
import { can, chest, crown, heart, rays, spark, wreath } from '../../tools/pictures/things';
import type { Tone } from '../../tools/pictures/tones';

/**
 * Indexed by place from 0, for `prize` and `numberedHeart` alike, so the order decides who gets
 * gold.
 */
const places = ['gold', 'silver', 'bronze'] as const;

/** Around a member's picture in a contest: a wreath with the place. */
const prize = (place: number) => {
  // An index past the end gives undefined, and gold steps in. The number is not limited in the
  // same way: place 3 would be gold, show 4 and wear no crown.
  const tone = places[place] ?? 'gold';
  // The disc with the number follows ring and wreath so that it covers them where they meet at the
  // foot. Only place 0 gets a crown. The keys in `live` count from 0 too: img_live_pk_0st shows 1
  // in gold, img_live_pk_1st shows 2 in silver.
  return square(
    72,
    ring(27, 2.4, tone),
    wreath(29, tone, 12, 5),
    at(0, 28, disc(8, tone) + text(`${place + 1}`, { size: 12, colour: '#5A3A1A' })),
    place === 0 ? at(0, -29, crown(tone), { scale: 0.42 }) : '',
  );
};

/**
 * The scale goes with the picture's width: 0.33 for 16 here, against 0.82 for 40 in `img_crown`.
 * Change both together or the crown gets cut off.
 */
const lowCrown = (tone: Tone) => picture(16, 8, at(0, 0, crown(tone), { scale: 0.33 }));

/**
 * Takes the place from 0, so 1 gives a silver heart with a 2. The number sits 3 above the middle,
 * where a heart is wider.
 */
const numberedHeart = (place: number) =>
  square(
    48,
    heart(46, places[place] ?? 'gold'),
    at(0, -3, text(`${place + 1}`, { size: 22, colour: '#5A3A1A' })),
  );

/** A light on a stage, seen from the seats. */
const stage = (width: number, tone: Tone) =>
  picture(
    width,
    56,
    `<ellipse cy="6" rx="${width / 2 - 2}" ry="20" fill="${glow('#FFFFFF40', '#FFFFFF00')}"/>`,
    path(`M${-width / 2 + 6} 0Q0-14 ${width / 2 - 6} 0V8Q0 24 ${-width / 2 + 6} 8Z`, '#2A2C3A'),
    stroke(`M${-width / 2 + 6} 0Q0-14 ${width / 2 - 6} 0`, 1.6, tone),
  );

/**
 * The corner radius 23 is half the box's height of 46, which makes the ends round; the thin
 * outline lies one unit further in, with radius 22. Sign and spark keep to the right, leaving the
 * card plain left of about x 54.
 */
const nameCard = (colours: readonly string[], sign: string) =>
  picture(
    186,
    48,
    box(184, 46, 23, gradient(colours, [0, 0, 1, 0.3])),
    `<rect x="-91" y="-22" width="182" height="44" rx="22" fill="none" stroke="#fff" stroke-opacity=".35"/>`,
    at(72, -8, art(sign, 18), { opacity: 0.9 }),
    at(58, 12, spark(8, 'white', 0.7)),
  );

/**
 * The disc's radius of 18 fills the square to its edge. A sign of 24 has a diagonal of about 34,
 * so even its corners stay within the disc's 36.
 */
const cardIcon = (sign: string) => square(36, disc(18, 'white', 0.92), art(sign, 24));

/** A red envelope's card: its flap is the head, its pocket the body. */
const envelopeHead = (shade: readonly string[], face: string) =>
  picture(
    312,
    129,
    path('M-156 64.5V-40Q-156-64.5-132-64.5H132Q156-64.5 156-40V64.5Z', gradient(shade)),
    path('M-156-20Q0 74 156-20V-40Q156-64.5 132-64.5H-132Q-156-64.5-156-40Z', 'white', 0.14),
    at(0, 16, disc(30, 'gold') + face),
    at(-96, -26, spark(14, 'gold')),
    at(104, -20, spark(10, 'gold')),
  );

/**
 * Only the lower corners are rounded, by 24. The top edge is straight and as wide as the straight
 * foot of `envelopeHead`, 312, so the two meet without a step when one stands on the other; keep
 * the widths equal.
 */
const envelopeBody = (shade: readonly string[]) =>
  picture(
    312,
    340,
    path('M-156-170H156V146Q156 170 132 170H-132Q-156 170-156 146Z', gradient(shade)),
    stroke('M-136 150H136', 1.5, 'gold', 0.4),
  );

/**
 * The disc leaves one unit free on each side of the square. The ring's outer edge lies at 21.5 +
 * 0.75 = 22.25, still inside the disc's 23.
 */
const floating = (sign: string, tone: Tone) =>
  square(48, disc(23, tone), ring(21.5, 1.5, 'white', 0.35), art(sign, 30));

/**
 * Only the upper corners are rounded; the foot runs flat along the picture's lower edge. The words
 * have a fixed size of 13 in a width of 88, so they must stay about as short as PK and TOP.
 */
const panelHead = (words: string, colours: readonly string[], sign: string) =>
  picture(
    88,
    72,
    path('M-44 36V-24Q-44-36-32-36H32Q44-36 44-24V36Z', gradient(colours)),
    at(0, -10, art(sign, 36)),
    at(0, 23, text(words, { size: 13 })),
  );

/**
 * Left and right deco stars are mirror images, so a change to one x needs the opposite in the
 * other. `img_PK_panel` closes the path for its fill but leaves it open for its line, which keeps
 * the foot without an edge. Ripple arcs of radius 14, 26 and 38 fade from 0.8 over 0.55 to 0.3,
 * and the widest ends at x 18, inside the half width of 24. The progress bar's outline names the
 * paint `violet` by its id, so that id has to exist in the finished picture.
 */
export const live = {
  img_crown: picture(40, 22, at(0, 1, crown('gold'), { scale: 0.82 })),
  img_crown_1st: lowCrown('gold'),
  img_crown_2nd: lowCrown('silver'),
  img_crown_3rd: lowCrown('bronze'),
  ic_heart_1: numberedHeart(0),
  ic_heart_2: numberedHeart(1),
  ic_heart_3: numberedHeart(2),
  img_stage_top1: stage(220, 'gold'),
  img_stage_top2: stage(160, 'silver'),
  img_top_user_bg: square(
    140,
    disc(70, glow('#FFE49B66', '#FFE49B33', '#FFE49B00')),
    rays(14, 70, '#FFE49B', '#FFE49BAA', '#FFE49B00'),
  ),
  img_deco_stars_left: picture(
    48,
    16,
    at(16, 0, spark(14, 'gold')),
    at(1, 0, spark(9, 'gold', 0.8)),
    stroke('M-22 0H-8', 1.5, 'gold', 0.5),
  ),
  img_deco_stars_right: picture(
    48,
    16,
    at(-16, 0, spark(14, 'gold')),
    at(-1, 0, spark(9, 'gold', 0.8)),
    stroke('M22 0H8', 1.5, 'gold', 0.5),
  ),

  img_live_pk_0st: prize(0),
  img_live_pk_1st: prize(1),
  img_live_pk_2st: prize(2),
  img_pk_live_bg: backdrop(375, 812, {
    colours: ['#6E1440', '#1B1430', '#123A78'],
    from: [0, -0.1],
    direction: [0, 0.2, 1, 0.8],
  }),
  img_PK_panel: picture(
    375,
    96,
    path(
      'M-187.5 48V-20Q-187.5-34-170-34H-96L-80-48H80L96-34H170Q187.5-34 187.5-20V48Z',
      '#15131C',
      0.92,
    ),
    stroke(
      'M-187.5-20Q-187.5-34-170-34H-96L-80-48H80L96-34H170Q187.5-34 187.5-20',
      1.5,
      gradient(['#EA455D', '#FFFFFF', '#4FAAF8'], [0, 0, 1, 0]),
    ),
  ),
  img_PK_badge: picture(
    44,
    24,
    path('M-16-12H5L-1 12H-22Z', 'ember'),
    path('M7-12H22L16 12H1Z', 'blue'),
    at(-10, 0, text('P', { size: 17 })),
    at(11, 0, text('K', { size: 17 })),
  ),
  img_PK_light: picture(24, 24, disc(12, glow('#FFFFFFEE', '#FFFFFF55', '#FFFFFF00')), spark(22)),
  img_PK_winner: backdrop(
    280,
    200,
    { colours: ['#FFD36E', '#C2582E'], from: [0, -0.05], corner: 16 },
    at(0, -78, crown('cream'), { scale: 0.9 }),
    at(-112, -56, spark(20)),
    at(112, -36, spark(16)),
    at(-104, 62, spark(12)),
  ),
  img_PK_draw: backdrop(
    280,
    200,
    {
      colours: ['#D23F68', '#4C3A9E', '#2F6DC8'],
      from: [0, 0],
      corner: 16,
      direction: [0, 0, 1, 0],
    },
    at(0, 0, art('handshake', 56)),
  ),
  img_live_pk_list: panelHead('PK', ['#F0476C', '#8F2350'], 'trophy'),
  img_hourly_rank: panelHead('TOP', ['#9B6BFF', '#4B2FA8'], 'trophy'),
  float_banner_pk_room: floating('crossed-swords', 'rose'),
  float_banner_hourly_rank: floating('trophy', 'violet'),

  float_banner_red_envelope: square(48, art('red-envelope', 46)),
  icon_red_envelope: square(64, art('red-envelope', 60)),
  img_red_envelope_head_happy_bg: envelopeHead(
    ['#FF7A5C', '#D92B4B'],
    art('smiling-face-with-smiling-eyes', 48),
  ),
  img_red_envelope_happy_bg: envelopeBody(['#E23450', '#A81C3E']),
  img_red_envelope_head_sad_bg: envelopeHead(['#8A7F9C', '#565070'], art('crying-face', 48)),
  img_red_envelope_sad_bg: envelopeBody(['#5A5474', '#3A364F']),

  ic_treasure_monster: square(40, at(0, 0, chest('violet'), { scale: 0.78 })),
  img_treasure_monster: square(
    80,
    disc(40, glow('#C3A3FF66', '#C3A3FF00')),
    at(0, 2, chest('violet'), { scale: 1.25 }),
  ),
  img_treasure_popup_fail: scene(
    120,
    'slate',
    at(0, 0, chest('slate'), { scale: 1.1 }) + at(24, 20, art('spider-web', 34)),
  ),
  img_monster_progressbar: picture(
    240,
    24,
    box(240, 24, 12, '#241B36'),
    `<rect x="-119" y="-11" width="238" height="22" rx="11" fill="none" stroke="url(#violet)" stroke-width="2"/>`,
  ),
  img_monster_selected_light: picture(
    150,
    90,
    `<ellipse rx="75" ry="45" fill="${glow('#C3A3FFCC', '#6F47E266', '#6F47E200')}"/>`,
  ),
  img_monster_background_countdown: picture(
    375,
    812,
    `<rect x="-187.5" y="-406" width="375" height="812" fill="${glow('#2A0E1E00', '#5A0F2E66', '#B81C3ECC')}"/>`,
  ),
  img_monster_shoot_bullet: square(
    160,
    art('collision', 150),
    at(0, 0, can(), { scale: 1.1, turn: -16 }),
  ),
  live_mission_egg: scene(
    150,
    'violet',
    path('M0-32C17-32 27-6 27 9C27 23 15 33 0 33S-27 23-27 9C-27-6-17-32 0-32Z', 'cream') +
      at(0, 6, heart(22, 'rose')) +
      at(-11, -14, disc(3.5, 'violet', 0.6)) +
      at(12, -10, disc(2.6, 'gold')) +
      at(-15, 20, disc(2.6, 'gold')),
  ),

  name_card_hotspring: nameCard(['#F58A6B', '#B8407A'], 'hot-springs'),
  name_card_streamer_spring_party: nameCard(['#FF9EC2', '#C2457F'], 'cherry-blossom'),
  name_card_user_spring_party: nameCard(['#8FD8A8', '#2F8A78'], 'tulip'),
  name_card_bg_No2: nameCard(['#9DB4FF', '#4B56C4'], 'blossom'),
  name_card_streamer_icon: cardIcon('microphone'),
  name_card_user_icon: cardIcon('headphone'),
  name_card_streamer_icon_spring_party: cardIcon('cherry-blossom'),
  name_card_user_icon_spring_party: cardIcon('tulip'),
  name_card_user_icon_No2: cardIcon('blossom'),

  img_live_ripple_right: picture(
    48,
    96,
    ...[14, 26, 38].map((r, i) =>
      stroke(`M-20 ${-r}A${r} ${r} 0 0 1-20 ${r}`, 3, 'white', 0.8 - i * 0.25),
    ),
  ),
  my_presents_520: square(
    240,
    rays(16, 120, '#FFA3C7', '#FFA3C788', '#FFA3C700'),
    heart(150, 'rose'),
    at(0, -10, text('520', { size: 54, colour: 'cream' })),
    at(84, -70, spark(26)),
    at(-88, 44, spark(18)),
  ),
  icon_like_full: square(40, disc(20, 'white')),
  icon_like_white: square(40, disc(20, 'white', 0.16)),
  img_progress_day_achieve: square(32, disc(16, 'blue'), ring(14.5, 1.2, 'white', 0.4)),
  img_progress_day_default: square(32, disc(16, '#3A3D4E')),
  img_xams_gift: picture(82, 92, art('wrapped-gift', 82)),
  img_xmas_explosion: picture(
    128,
    140,
    rays(14, 68, '#FFF6DD', '#FFD27A', '#F0476C00'),
    disc(40, glow('#FFFFFF', '#FFE49B99', '#FFE49B00')),
    at(-46, -50, spark(18)),
    at(48, 46, spark(16)),
  ),
  helloKivo: picture(
    180,
    72,
    at(-58, 0, cat('wink', { headphones: false }), { scale: 0.6 }),
    at(26, 0, text('Kivo', { size: 44 })),
  ),
};
