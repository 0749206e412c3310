/*
 * Turns small tables of colours and words into badges, medals, backgrounds and clan tables, and
 * gathers them under their names in `levels`. A position in a table carries meaning: it becomes
 * the level or place shown, or the number of stars, so reordering a table changes what the
 * pictures say. Everything is drawn once, while the module loads. `clanTable` may use `clanBadge`
 * from further down only because its first call comes later still, in `levels`.
 */
import {
  contractedBadge,
  enamels,
  medal,
  numbered,
  streamerBadge,
} from '../../tools/pictures/badges';
import { glow, type Picture, picture, square } from '../../tools/pictures/picture';
import { backdrop } from '../../tools/pictures/scenes';
import { at, box, disc, glyph, ring, stroke } from '../../tools/pictures/shapes';
import { text } from '../../tools/pictures/text';
import { spark } from '../../tools/pictures/things';
import type { Tone } from '../../tools/pictures/tones';

/**
 * The left and right light of each band. Keys that are whole numbers are listed in ascending
 * order, so level 1 gets index 0 and no star, 10 gets one and 90 gets nine; a band put in between
 * would shift the count of those above it. The colours need six hex digits, since two more are
 * appended for opacity.
 */
const bands = {
  1: ['#A4ADDA', '#4C5482'],
  10: ['#7FD3D1', '#2A6F6D'],
  20: ['#B4E680', '#4F8A20'],
  30: ['#F4B87C', '#A8581C'],
  40: ['#F783A6', '#A5234F'],
  50: ['#EE9DEC', '#318AFF'],
  60: ['#4DCB7F', '#4687EB'],
  70: ['#21B580', '#FFDA49'],
  80: ['#FF4B4B', '#DCE767'],
  90: ['#FFB56A', '#FF2FA9'],
} as const;

/** How far below the middle the member's picture stands: the light begins behind the bar above it. */
const FACE = 32;

/** Light in the band's colours, and around the member's picture a star for each ten levels. */
const bandBackgrounds = Object.fromEntries(
  Object.entries(bands).map(([level, [left, right]], tens) => [
    `bg_user_level_lv${level}`,
    picture(
      375,
      264,
      at(-95, -132, disc(230, glow(`${left}D9`, `${left}66`, `${left}00`))),
      at(95, -132, disc(230, glow(`${right}D9`, `${right}66`, `${right}00`))),
      at(0, FACE, ring(78, 1.5, 'white', 0.16) + ring(96, 1.5, 'white', 0.08)),
      ...Array.from({ length: tens }, (_, i) => {
        // Stars stand 20 degrees apart, spread evenly about the top: three give -20, 0 and 20
        // degrees, nine reach from -80 to 80.
        const angle = ((i - (tens - 1) / 2) * 20 * Math.PI) / 180;
        // The angle counts from the top, so sine gives x and minus cosine gives y. The radius 78
        // is that of the inner ring; a middle star lands at y 32 - 78 = -46.
        return at(Math.sin(angle) * 78, FACE - Math.cos(angle) * 78, spark(22, 'gold'));
      }),
    ),
  ]),
) as Record<`bg_user_level_lv${keyof typeof bands}`, Picture>;

/**
 * From lowest to best: the index gives the label and the row, from LV.1 at y -210 to LV.6 at 210.
 * Row spacing, table height and the test that omits the last divider are set for six.
 */
const clanTones = ['mint', 'sea', 'blue', 'violet', 'rose', 'ember'] as const;
const clanWords: Record<'tw' | 'en' | 'kr', string> = { tw: '家族', en: 'CLAN', kr: '클랜' };

/** Clan badges as members wear them, from the first to the best. */
const clanTable = (language: 'tw' | 'en' | 'kr') =>
  picture(
    343,
    512,
    box(343, 512, 16, '#212330'),
    ...clanTones.map((tone, i) =>
      at(
        0,
        -210 + i * 84,
        at(-96, 0, text(`LV.${i + 1}`, { size: 20, colour: '#C9CBD6' })) +
          at(52, 0, clanBadge(tone, text(clanWords[language], { size: 11, language })), {
            scale: 2,
          }) +
          (i < 5 ? stroke('M-147 42H147', 1, '#343747') : ''),
      ),
    ),
  );

/**
 * `words` must already be drawn by `text`, not be a plain string. The box comes first so that flag
 * and words lie on top of it.
 */
const clanBadge = (tone: Tone, words: string) =>
  box(79, 18, 6, tone) + at(-29, 0, glyph('flag-pennant-fill', 13)) + at(8, 0, words);

/**
 * Index 0 is gold and shows 1, so this order must match the places 1 to 3 that `numbered` is
 * given.
 */
const medals = (['gold', 'silver', 'bronze'] as const).map((tone, i) =>
  medal(24, tone, text(`${i + 1}`, { size: 15, colour: '#5A3A1A' })),
);

/** The levels of streamers, members and clans, and what else is won. */
export const levels = {
  ...numbered<'icon_vip_lvStreamer', 1 | 2 | 3 | 4 | 5 | 6>(
    'icon_vip_lvStreamer',
    enamels.slice(0, 6).map((enamel, i) => streamerBadge(i + 1, enamel)),
  ),
  ...numbered<'icon_vip_lvStreamer_Contracted', 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8>(
    'icon_vip_lvStreamer_Contracted',
    enamels.map((enamel, i) => contractedBadge(i + 1, enamel)),
  ),
  ...bandBackgrounds,
  clan_badge_table: clanTable('tw'),
  clan_badge_table_en: clanTable('en'),
  clan_badge_table_kr: clanTable('kr'),
  ic_badge_familylevel: square(12, glyph('flag-pennant-fill', 13)),
  ...numbered<'icon_hourly_rank_top', 1 | 2 | 3>('icon_hourly_rank_top', medals),
  icon_default_badge: medal(40, 'silver', glyph('star-fill', 12)),
  image_badge_default: medal(74, 'silver', glyph('star-fill', 12)),
  img_badge_background: backdrop(375, 812, {
    colours: ['#2C2440', '#14131C'],
    from: [0, -0.42],
    direction: [0, 0, 0, 1],
  }),
};
