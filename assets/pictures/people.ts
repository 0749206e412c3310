import { shaped } from '../../tools/pictures/badges';
import { cat } from '../../tools/pictures/cat';
import { mark } from '../../tools/pictures/mark';
import { boy, girl, type Person, person } from '../../tools/pictures/person';
import { gradient, square } from '../../tools/pictures/picture';
import { icon, plate } from '../../tools/pictures/scenes';
import { art, at, box, glyph, ring, stroke } from '../../tools/pictures/shapes';
import { wreath } from '../../tools/pictures/things';
import type { Paint } from '../../tools/pictures/tones';

/** A portrait fills its square, since lists and profiles cut it to their own form. */
const portrait = (colours: readonly string[], who: string) =>
  square(160, box(160, 160, 0, gradient(colours)), who);

/** A member without a picture of their own. */
export const member = (who: Person) => portrait(who.ground, at(0, 12, person(who), { scale: 1.1 }));

/**
 * Seal and sign are drawn large and shrunk together, so 38 and 20 become about 17 and 9 in a
 * square of 16. The sign comes second to lie on the seal.
 */
const mark16 = (tone: Paint, sign: string) =>
  square(16, at(0, 0, glyph('seal-fill', 38, tone) + glyph(sign, 20, 'white'), { scale: 0.45 }));

/**
 * One picture under two keys of `people`, so avatar and gender cannot drift apart.
 */
const undefinedPerson = plate(40, 'slate', mark(20, 'white', 'silver'));

/**
 * `img_avatar_default` gives hair, skin and shirt one colour, which leaves a plain silhouette. The
 * ring of `img_knight_frame` ends at 13.3 + 0.7 = 14, exactly the edge of its square, so a thicker
 * line needs a smaller radius.
 */
export const people = {
  pic1: member(girl),
  pic2: member(boy),
  img_avatar_default: member({
    hair: '#77758C',
    skin: '#77758C',
    shirt: '#77758C',
    cut: 'none',
    ground: ['#4C4A5C', '#2A2936'],
  }),
  img_avatar_undefined: undefinedPerson,
  img_gender_undefined: undefinedPerson,
  img_avatar_olicon: portrait(
    ['#FFB27A', '#F0476C', '#6F47E2'],
    at(0, 8, cat('happy'), { scale: 1.15 }),
  ),
  img_avatar_pervet: plate(40, 'rose', art('smiling-face-with-horns', 27)),
  img_avatar_swindler: plate(40, 'gold', art('disguised-face', 27)),
  avatar_admin: mark16('ember', 'star-fill'),
  badge_verify: mark16('blue', 'check-bold'),
  badge_photo_verify: mark16('violet', 'camera-fill'),
  badge_infinite: mark16('gold', 'infinity-bold'),
  icon_male: icon('gender-male-bold', 'white', 12),
  icon_female: icon('gender-female-bold', 'white', 12),
  img_profile_frame_knight: square(
    204,
    ring(71, 8, 'gold'),
    ring(71, 1.5, 'white', 0.6),
    wreath(82, 'gold', 26, 8),
    at(0, -82, shaped('shield', 'ember', 'gold') + glyph('sword-fill', 18, 'white'), {
      scale: 1.25,
    }),
  ),
  img_knight_frame: square(28, ring(13.3, 1.4, 'gold')),
  img_knight_frame_badge: square(
    12,
    at(0, 0, shaped('shield', 'ember', 'gold') + stroke('M0-7V7M-5-2H5', 4, 'white'), {
      scale: 0.34,
    }),
  ),
};
