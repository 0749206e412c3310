/*
 * Builds the badges of the eleven VIP levels, their large celebrated forms, two tables of badges
 * and the icons of the privileges. All but the privileges come from one list, in which place 0 is
 * level 1, so its order decides every number. The small icons use a badge as it is, while the
 * large forms and the tables take its body and scale it. The list is cut after its fourth entry:
 * the first four levels are shown by number, the other seven by the name of their rank.
 */
import {
  body,
  type Enamel,
  enamels,
  levelBadge,
  nobleBadge,
  numbered,
} from '../../tools/pictures/badges';
import { gem, signs, wings } from '../../tools/pictures/heraldry';
import { glow, type Picture, picture, square } from '../../tools/pictures/picture';
import { icon } from '../../tools/pictures/scenes';
import { at, box, disc, glyph } from '../../tools/pictures/shapes';
import { inLanguages, type Language, text } from '../../tools/pictures/text';
import { crown, rays, spark, wreath } from '../../tools/pictures/things';

/**
 * What the list of levels holds for each: the badge is used in every form, the light just in the
 * large one.
 */
interface Level {
  /**
   * A whole picture, from which the larger drawings take the body to set it into their own.
   */
  badge: Picture;
  /** In which its large form stands. */
  light: string;
}

/**
 * Serves the places 0 to 3. The cast on the enamel drops the check for a missing one, so there
 * must be an enamel for each place used.
 */
const plain = (place: number, light: string): Level => ({
  badge: levelBadge(place + 1, enamels[place] as Enamel),
  light,
});

const IVORY = '#FFF8E8';
const horse = glyph('horse-fill', 26, IVORY);

/** From level 5 on a level has a rank, with the colours of its name's chip. */
const vip: readonly Level[] = [
  ...['#1FA874', '#168FA6', '#2F6DF0', '#6F47E2'].map((light, place) => plain(place, light)),
  { badge: nobleBadge(signs.sword(IVORY), 'silver', ['#6C6C7E', '#2C2D3A']), light: '#8A8A99' },
  { badge: nobleBadge(horse, 'silver', ['#2E9A1A', '#1B4A14']), light: '#4FAE38' },
  { badge: nobleBadge(signs.tower(IVORY), 'gold', ['#1C63C4', '#142E52']), light: '#2F7BDC' },
  { badge: nobleBadge(signs.lily(IVORY), 'gold', ['#B32AD2', '#4E2157']), light: '#B04BD0' },
  {
    badge: nobleBadge(signs.mitre(IVORY, '#A3161B'), 'gold', ['#DC2A2E', '#6B1013']),
    light: '#E2484C',
  },
  { badge: nobleBadge(signs.sun('gold'), 'gold', ['#4A463D', '#000000']), light: '#C9A24E' },
  { badge: nobleBadge(signs.diadem(IVORY), 'gold', ['#3F8BC4', '#17585C']), light: '#5FB8E8' },
];

/** What surrounds a badge in its large form, behind it and above: a wreath, then wings, a crown, gems. */
function ornaments(level: number): [behind: string, above: string] {
  // Each line takes what the ones above left over: 1 to 4 get nothing, 5 and 6 a wreath, 7 and 8
  // silver wings, 9 and 10 a crown as well, and 11 golden wings, a larger crown and three gems.
  if (level < 5) return ['', ''];
  if (level < 7) return [at(0, 6, wreath(66, 'gold', 26, 7)), ''];
  if (level < 9) return [wings(4, 84, 'silver'), ''];
  if (level < 11) return [at(0, 6, wings(5, 88, 'silver')), at(0, -62, crown(), { scale: 1.1 })];
  return [
    at(0, 6, wings(5, 88, 'gold')),
    at(0, -62, crown(), { scale: 1.4 }) + at(0, 60, gem) + at(-47, -24, gem) + at(47, -24, gem),
  ];
}

/** The large form of a level stands in its own light, which grows with it. */
function celebrated({ badge, light }: Level, place: number): Picture {
  // The place is the index that map passes on. Two digits of opacity are appended to the light, so
  // it must be written as # and six digits. Level 11 gets 21 rays and sparks of 23 and 19, and
  // like 9 and 10 it sits 8 lower, below its crown.
  const level = place + 1;
  const [behind, above] = ornaments(level);
  return square(
    208,
    disc(104, glow(`${light}A0`, `${light}66`, `${light}1F`, `${light}00`)),
    rays(10 + level, 104, '#FFF3D000', '#FFF3D033', '#FFF3D014', '#FFF3D000'),
    behind,
    at(0, level < 9 ? 0 : 8, body(badge), { scale: level < 5 ? 4 : 3.4 }),
    above,
    at(64, -78, spark(12 + level)),
    at(-62, 72, spark(8 + level)),
    ...(level > 4
      ? [at(-58, -84, spark(8 + level, 'gold')), at(66, 66, spark(8 + level, 'gold'))]
      : []),
  );
}

/**
 * In the order of the levels 5 to 11: the first name belongs to the fifth entry of the list. A
 * name that is missing leaves its badge without words.
 */
const rankNames: Record<Language, string[]> = {
  tw: ['劍士', '騎士', '伯爵', '公爵', '教皇', '全能者', '神王'],
  en: ['Swordsman', 'Knight', 'Earl', 'Duke', 'Pope', 'Almighty', 'Divine King'],
  kr: ['검사', '기사', '백작', '공작', '교황', '전능자', '신왕'],
  mena: ['المبارز', 'الفارس', 'الإيرل', 'الدوق', 'البابا', 'القدير', 'الملك الإلهي'],
};

/** Badges with what they are called, four in a row, on a card of the app's raised surface. */
function badgeTable(height: number, rows: [Level, string][], language: Language) {
  const lines = Math.ceil(rows.length / 4);
  return picture(
    343,
    height,
    box(343, height, 16, '#18171B'),
    ...rows.map(([{ badge }, name], i) => {
      // A line that is not full is centred by its own count. Of 7 badges the second line has 3, at
      // -82, 0 and 82, while the full one has 4, at -123, -41, 41 and 123. With a height of 328
      // the lines lie at -76 and 76.
      const line = Math.floor(i / 4);
      const inLine = Math.min(4, rows.length - line * 4);
      return at(
        ((i % 4) + 0.5 - inLine / 2) * 82,
        ((line + 0.5 - lines / 2) * (height - 24)) / lines,
        at(0, -10, body(badge), { scale: 2.3 }) +
          at(0, 44, text(name, { size: name.length > 8 ? 13 : 15, language })),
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
/**
 * Kept in step with the list of levels by hand, since a list's length is not checked against it.
 */
type VipLevel = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11;
type Privilege = VipLevel | 12;

/**
 * Numbered by position, so a privilege put in the middle renames all that follow. The cast vouches
 * for the names: the type counts to 12, as the list does.
 */
const privilegeIcons = Object.fromEntries(
  privileges.flatMap((sign, i) => [
    [`icon_vip_feature_${i + 1}_h`, icon(sign, 'gold', 32)],
    [`icon_vip_feature_${i + 1}_n`, icon(sign, '#8A8D9C', 32)],
  ]),
) as Record<`icon_vip_feature_${Privilege}_${'h' | 'n'}`, Picture>;

/** VIP levels, and what they bring. */
export const vipLevels = {
  ...numbered<'img_vip_level_', VipLevel>('img_vip_level_', vip.map(celebrated)),
  ...numbered<'icon_vip_lv', VipLevel>(
    'icon_vip_lv',
    vip.map(({ badge }) => badge),
  ),
  ...privilegeIcons,
  ...inLanguages('img_vlevel_badge_table', (language) =>
    badgeTable(
      201,
      vip.slice(0, 4).map((level, i) => [level, `LV.${i + 1}`]),
      language === 'mena' ? 'en' : language,
    ),
  ),
  ...inLanguages('img_vip_badge_table', (language) =>
    badgeTable(
      328,
      vip.slice(4).map((level, i) => [level, rankNames[language][i] ?? '']),
      language,
    ),
  ),
};
