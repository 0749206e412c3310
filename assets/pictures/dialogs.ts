/*
 * Draws the pictures for dialogs, all of them once, when the module is first loaded. Nearly all
 * stand on a scene that takes a size, a tone and a body of SVG text; the three wide ones stand on
 * a banner instead. Bodies are strings, so pieces are joined with a plus and later pieces lie over
 * earlier ones. Offsets count from the middle, with y growing downwards.
 */
import { cat } from '../../tools/pictures/cat';
import { backdrop, scene } from '../../tools/pictures/scenes';
import { art, at, glyph } from '../../tools/pictures/shapes';
import { can, cans, heart, spark } from '../../tools/pictures/things';

/**
 * Shrinks the body and lowers it by 2, which suits the cats. The can passes 1.3 and 0 instead, so
 * it is enlarged and stays in the middle.
 */
const small = (body: string, scale = 0.82, y = 2) => at(0, y, body, { scale });

/**
 * The sign comes second so that it covers the creature. It is not shrunk along with it, because
 * small wraps only the creature. At 27 with a size of 30 it reaches 42 from the middle, inside the
 * 60 that a scene of 120 has on each side.
 */
const withSign = (creature: string, sign: string) => creature + at(27, 27, art(sign, 30));

/** A picture across the top of a dialog's card, whose corners it shares. */
const banner = (colours: readonly string[], ...layers: string[]) =>
  backdrop(320, 160, { colours, corner: 16, from: [0, 0] }, ...layers);

/**
 * Left without a type annotation so that the exact keys stay known to the compiler; a wider Record
 * type would let a misspelt name through.
 */
export const dialogs = {
  img_dialog_mic: scene(120, 'ember', art('studio-microphone', 58)),
  img_dialog_location: scene(120, 'sea', art('round-pushpin', 56)),
  img_dialog_notification: scene(120, 'violet', art('bell', 56)),
  img_dialog_camera: scene(120, 'blue', art('camera-with-flash', 58)),
  img_dialog_mobile: scene(140, 'violet', art('mobile-phone', 60)),
  img_dialog_speedup: scene(120, 'blue', art('rocket', 58)),
  img_dialog_gotmatch: scene(120, 'rose', art('two-hearts', 58)),
  img_dialog_like: scene(120, 'gold', art('waving-hand', 58)),
  img_dialog_popupLike: scene(120, 'violet', heart(56, 'rose')),
  img_dialog_profile: scene(120, 'sea', art('identification-card', 58)),
  img_dialog_review: scene(120, 'rose', art('wrapped-gift', 56)),
  img_dialog_moneybag: scene(120, 'mint', art('money-bag', 58)),
  img_dialog_cans: scene(120, 'violet', at(0, 2, cans(3), { scale: 0.78 })),
  img_dialog_needcans: scene(
    120,
    'slate',
    small(can(), 1.3, 0) + at(24, 22, art('magnifying-glass-tilted-left', 34)),
  ),
  img_dialog_quenby: scene(120, 'ember', small(cat('wink'))),
  img_dialog_quenby_v2: scene(120, 'sea', withSign(small(cat('happy')), 'shield')),
  img_dialog_yawn: scene(120, 'violet', withSign(small(cat('asleep')), 'zzz')),
  img_dialog_wait_too_long: scene(120, 'blue', withSign(small(cat('awake')), 'hourglass-not-done')),
  img_dialog_wait_too_long_sad: scene(120, 'slate', small(cat('sad'))),
  img_cat_permission: scene(120, 'gold', withSign(small(cat('awake')), 'raised-hand')),
  img_cat_protection: scene(120, 'blue', withSign(small(cat('happy')), 'locked')),
  img_cat_protection_regulation: scene(128, 'sea', withSign(small(cat('awake')), 'scroll')),

  img_dialog_banner_xams: banner(
    ['#1F6B57', '#123A3F'],
    at(0, 4, art('wrapped-gift', 84)),
    at(-88, 14, art('christmas-tree', 70)),
    at(88, 18, art('snowman', 64)),
    at(-44, -48, spark(14)),
    at(50, -50, spark(10)),
  ),
  img_dialog_banner_unlock_star: banner(
    ['#8A63F0', '#4B2FA8'],
    at(0, 6, art('glowing-star', 92)),
    at(-86, 20, cat('happy'), { scale: 0.62 }),
    at(88, 24, art('unlocked', 50)),
  ),
  img_dialog_banner_download_android: banner(
    ['#3FBF8F', '#14605F'],
    at(0, 4, art('mobile-phone', 92)),
    at(0, 4, glyph('download-simple-bold', 34)),
    at(-84, 22, cat('awake'), { scale: 0.58 }),
    at(84, 10, art('sparkles', 46)),
  ),
};
