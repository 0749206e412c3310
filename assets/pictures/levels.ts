import {
  contractedBadge,
  levelBadge,
  medal,
  nobleBadge,
  streamerBadge,
} from '../../tools/pictures/badges';
import { type Picture, picture, square } from '../../tools/pictures/picture';
import { backdrop, icon } from '../../tools/pictures/scenes';
import { at, box, glyph, stroke } from '../../tools/pictures/shapes';
import { inLanguages, type Language, text } from '../../tools/pictures/text';
import { rays, spark } from '../../tools/pictures/things';
import type { Tone } from '../../tools/pictures/tones';

const climbing = ['mint', 'sea', 'blue', 'violet', 'rose', 'ember', 'slate', 'gold'] as const;

/** From level 5 on a level has a rank, with the colours of its name's chip. */
const ranks = [
  { sign: 'sword-fill', colours: ['#8A8A99', '#2C2D3A'] },
  { sign: 'horse-fill', colours: ['#75CE62', '#22421C'] },
  { sign: 'castle-turret-fill', colours: ['#519CD3', '#19334F'] },
  { sign: 'crown-simple-fill', colours: ['#D07EDC', '#4E2157'] },
  { sign: 'crown-cross-fill', colours: ['#E97B7B', '#5C1818'] },
  { sign: 'sun-fill', colours: ['#A79778', '#000000'] },
  { sign: 'crown-fill', colours: ['#85C2FF', '#358488'] },
];

const rankNames: Record<Language, string[]> = {
  tw: ['劍士', '騎士', '伯爵', '公爵', '教皇', '全能者', '神王'],
  en: ['Swordsman', 'Knight', 'Earl', 'Duke', 'Pope', 'Almighty', 'Divine King'],
  kr: ['검사', '기사', '백작', '공작', '교황', '전능자', '신왕'],
  mena: ['المبارز', 'الفارس', 'الإيرل', 'الدوق', 'البابا', 'القدير', 'الملك الإلهي'],
};

const vip = [
  ...climbing.slice(0, 4).map((tone, i) => levelBadge(i + 1, tone)),
  ...ranks.map(({ sign, colours }) => nobleBadge(sign, colours)),
];

const body = ({ frames: [frame = ''] }: Picture) => frame;

/** The large form of a level stands in rays, which grow with it. */
const celebrated = (badge: Picture, level: number) =>
  square(
    208,
    rays(7 + level, 104, '#FFE49B', '#FFE49BCC', '#FFC46600'),
    at(0, 0, body(badge), { scale: 4 }),
    ...(level > 4 ? [at(66, -58, spark(26)), at(-68, 44, spark(18))] : []),
    ...(level > 8 ? [at(-62, -66, spark(20, 'gold')), at(64, 60, spark(22, 'gold'))] : []),
  );

type Numbered<Prefix extends string, N extends number> = Record<`${Prefix}${N}`, Picture>;

const numbered = <Prefix extends string, N extends number>(prefix: Prefix, pictures: Picture[]) =>
  Object.fromEntries(pictures.map((one, i) => [prefix + (i + 1), one])) as Numbered<Prefix, N>;

type VipLevel = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11;

/** Badges with what they are called, four in a row, on a card of the app's raised surface. */
function badgeTable(height: number, rows: [Picture, string][], language: Language) {
  const lines = Math.ceil(rows.length / 4);
  return picture(
    343,
    height,
    box(343, height, 16, '#212330'),
    ...rows.map(([badge, name], i) => {
      const line = Math.floor(i / 4);
      const inLine = Math.min(4, rows.length - line * 4);
      return at(
        ((i % 4) + 0.5 - inLine / 2) * 82,
        ((line + 0.5 - lines / 2) * (height - 24)) / lines,
        at(0, -14, body(badge), { scale: 1.8 }) +
          at(0, 34, text(name, { size: name.length > 8 ? 12 : 14, language })),
      );
    }),
  );
}

/** A privilege of a VIP level: golden once reached, grey before. */
const privileges = [
  'shield-star-fill',
  'chat-centered-dots-fill',
  'seal-percent-fill',
  'eye-slash-fill',
  'detective-fill',
  'image-fill',
  'user-circle-plus-fill',
  'medal-fill',
  'gift-fill',
  'chat-centered-text-fill',
  'magic-wand-fill',
  'confetti-fill',
];
type Privilege = VipLevel | 12;

const privilegeIcons = Object.fromEntries(
  privileges.flatMap((sign, i) => [
    [`icon_vip_feature_${i + 1}_h`, icon(sign, 'gold', 32)],
    [`icon_vip_feature_${i + 1}_n`, icon(sign, '#8A8D9C', 32)],
  ]),
) as Record<`icon_vip_feature_${Privilege}_${'h' | 'n'}`, Picture>;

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

const bandBackgrounds = Object.fromEntries(
  Object.entries(bands).map(([level, colours], i) => [
    `bg_user_level_lv${level}`,
    backdrop(
      375,
      200,
      { colours, from: [0, 0], direction: [0, 0, 1, 0.6] },
      ...Array.from({ length: i }, (_, n) =>
        at(
          Math.cos(n * 2.4) * (70 + n * 12),
          Math.sin(n * 2.4) * (45 + n * 5),
          spark(22 - n, 'white', 0.75),
        ),
      ),
    ),
  ]),
) as Record<`bg_user_level_lv${keyof typeof bands}`, Picture>;

const clanWords: Record<'tw' | 'en' | 'kr', string> = { tw: '家族', en: 'CLAN', kr: '클랜' };

/** Clan badges as members wear them, from the first to the best. */
const clanTable = (language: 'tw' | 'en' | 'kr') =>
  picture(
    343,
    512,
    box(343, 512, 16, '#212330'),
    ...climbing.slice(0, 6).map((tone, i) =>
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

const clanBadge = (tone: Tone, words: string) =>
  box(79, 18, 6, tone) + at(-29, 0, glyph('flag-pennant-fill', 13)) + at(8, 0, words);

const medals = (['gold', 'silver', 'bronze'] as const).map((tone, i) =>
  medal(24, tone, text(`${i + 1}`, { size: 15, colour: '#5A3A1A' })),
);

export const levels = {
  ...numbered<'img_vip_level_', VipLevel>(
    'img_vip_level_',
    vip.map((badge, i) => celebrated(badge, i + 1)),
  ),
  ...numbered<'icon_vip_lv', VipLevel>('icon_vip_lv', vip),
  ...numbered<'icon_vip_lvStreamer', 1 | 2 | 3 | 4 | 5 | 6>(
    'icon_vip_lvStreamer',
    climbing.slice(0, 6).map((tone, i) => streamerBadge(i + 1, tone)),
  ),
  ...numbered<'icon_vip_lvStreamer_Contracted', 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8>(
    'icon_vip_lvStreamer_Contracted',
    climbing.map((tone, i) => contractedBadge(i + 1, tone)),
  ),
  ...privilegeIcons,
  ...inLanguages('img_vlevel_badge_table', (language) =>
    badgeTable(
      201,
      vip.slice(0, 4).map((badge, i) => [badge, `LV.${i + 1}`]),
      language === 'mena' ? 'en' : language,
    ),
  ),
  ...inLanguages('img_vip_badge_table', (language) =>
    badgeTable(
      328,
      vip.slice(4).map((badge, i) => [badge, rankNames[language][i] ?? '']),
      language,
    ),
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
