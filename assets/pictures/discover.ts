/*
 * Draws the discover grid, the tab bar, the clan buttons, the sorting signs and some wide cards.
 * The small helpers fix size and colour for each family, so a change in one of them reaches its
 * whole family, while single pictures are composed in place. A grid entry is two pictures, a tile
 * and a subject, which have to be laid over each other by whoever shows them.
 */
import { cat } from '../../tools/pictures/cat';
import { mark } from '../../tools/pictures/mark';
import { picture, square } from '../../tools/pictures/picture';
import { backdrop, icon } from '../../tools/pictures/scenes';
import { art, at, box, disc, glyph, ring, stroke } from '../../tools/pictures/shapes';
import { capsule, chest, pearl, spark, wreath } from '../../tools/pictures/things';
import type { Tone } from '../../tools/pictures/tones';

/** A tile of the discover grid; its subject stands on it separately. */
const tile = (lit: string, shaded: string) =>
  backdrop(172, 158, { colours: [lit, shaded], from: [0, -0.12], corner: 16 });

/**
 * The two sparks keep their places whatever the body is, and being drawn last they lie over it. A
 * body of about 74 reaches 37 from the middle, so it leaves a rim of 11 in the square of 96 and
 * just touches the sparks.
 */
const subject = (body: string) =>
  square(96, body, at(36, -32, spark(12)), at(-38, 24, spark(8, 'white', 0.8)));

/**
 * White and 28 for the whole row; the match tab is built from the mark on a square of the same 28,
 * so that it lines up with these.
 */
const tab = (name: string) => icon(name, 'white', 28);

/** The ways to a clan, drawn like the trophy beside them. */
const clanSign = (name: string) => icon(name, 'white', 40);

/**
 * The disc's radius of 14 is half the square, so it fills it from edge to edge. The glyph must
 * follow the disc, or it would be hidden beneath it.
 */
const sorting = (sign: string, tone: Tone) => square(28, disc(14, tone), glyph(sign, 18));

/**
 * Names do not always pair by one stem: discover_mostpop_background stands beside
 * discover_popular_icon, so neither can be worked out from the other. Where a corner is half the
 * height, the box becomes a pill, as with 19 and 9.5 or 3 and 1.5. In img_gameitem_bg the box is
 * 24 high in a picture of 28, and the gold line at -12 runs along its top edge from -24 to 24,
 * just the straight part between corners of 12; the spare 2 above leaves room for the line's upper
 * half.
 */
export const discover = {
  discover_clan_background: tile('#FFB25E', '#B8472E'),
  discover_clan_icon: subject(art('castle', 74)),
  discover_forum_background: tile('#74B4FF', '#2C51BE'),
  discover_forum_icon: subject(art('memo', 70)),
  discover_randomTextChat_background: tile('#C29BFF', '#5A36B8'),
  discover_randomTextChat_icon: subject(art('game-die', 66)),
  discover_pearlGacha_background: tile('#FFA3CB', '#A83A78'),
  discover_pearlGacha_icon: subject(
    at(-10, 2, capsule('violet'), { scale: 1.5 }) + at(22, 18, pearl, { scale: 0.85 }),
  ),
  discover_streamerRecommend_background: tile('#FF9B7E', '#B32E57'),
  discover_streamerRecommend_icon: subject(art('microphone', 72)),
  discover_gameLobby_background: tile('#76DCC9', '#1A6F7E'),
  discover_gameLobby_icon: subject(art('video-game', 74)),
  discover_mostpop_background: tile('#FFD573', '#B8682A'),
  discover_popular_icon: subject(art('glowing-star', 74)),
  discover_voiceRoom_background: tile('#8FA2FF', '#3A3AA5'),
  discover_voiceRoom_icon: subject(at(0, 2, cat('happy'), { scale: 0.72 })),

  icon_tab_match: square(28, mark(22, 'white', 'white')),
  icon_tab_live: tab('broadcast-fill'),
  icon_tab_live_number: picture(28, 28, box(27, 19, 9.5, 'ember')),
  icon_tab_online: tab('users-three-fill'),
  icon_tab_forum: tab('newspaper-clipping-fill'),
  icon_tab_discover: tab('compass-fill'),
  icon_tab_chat: tab('chat-circle-dots-fill'),
  img_game: icon('game-controller-fill', 'blue', 28),
  img_game_icon: icon('game-controller-fill', '#8A8D9C', 28),
  img_tab_active: picture(32, 3, box(32, 3, 1.5, 'ember')),

  clan_angle_right: icon('caret-right-bold', 'white', 12),
  clan_create: clanSign('flag-pennant'),
  clan_search: clanSign('magnifying-glass'),
  clan_guide: clanSign('book-open-text'),
  clan_fill_fire: icon('fire-simple-fill', 'ember', 20),
  clan_treasury: square(56, at(0, 2, chest('ember'), { scale: 1.1 })),

  live_sorting_default: sorting('gender-intersex-bold', 'slate'),
  live_sorting_female: sorting('gender-female-bold', 'rose'),
  live_sorting_male: sorting('gender-male-bold', 'blue'),

  img_card_text_match: backdrop(
    343,
    96,
    { colours: ['#A274F5', '#4B36C4'], from: [0.14, 0], corner: 16, direction: [0, 0, 1, 0.4] },
    at(46, 2, art('game-die', 52)),
    at(80, -26, spark(12)),
  ),
  img_card_voice_room: backdrop(
    343,
    96,
    { colours: ['#FF9F70', '#C93A6B'], from: [0.14, 0], corner: 16, direction: [0, 0, 1, 0.4] },
    at(46, 4, cat('happy'), { scale: 0.58 }),
    at(84, -26, spark(12)),
  ),
  img_gameitem_bg: picture(
    72,
    28,
    box(72, 24, 12, '#3A2C12'),
    box(72, 24, 12, 'gold', 0.25),
    stroke('M-24-12H24', 1.4, 'gold'),
  ),
  champion_frame: picture(
    342,
    175,
    ring(77, 5, 'gold'),
    ring(77, 1, 'white', 0.6),
    wreath(84, 'gold', 26, 7),
    at(0, -72, art('crown', 40)),
    at(-130, -30, spark(18, 'gold')),
    at(134, 10, spark(14, 'gold')),
    at(-120, 46, spark(10)),
    at(118, -52, spark(10)),
  ),
};
