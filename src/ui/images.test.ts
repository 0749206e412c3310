/*
 * Compares the built-in pictures with their files and checks the lookup by name. The first test
 * reads each file from `public`, relative to the working directory, and the others catch names
 * that the compiler cannot check because they are assembled or arrive as text.
 */
import { readFileSync } from 'node:fs';
import { decorationPicture, ImageAssets, pictureNamed } from './images';

/**
 * `hello_sent` is left out here, as in `pictureNamed`; the cast relies on the rest having an
 * address and a size.
 */
const drawn = Object.entries(ImageAssets).filter(([name]) => name !== 'hello_sent') as [
  string,
  { uri: string; width: number; height: number },
][];

/** The size in the header of a picture's file. */
function sizeOf(file: Buffer) {
  const kind = file.toString('latin1', 0, 4);
  // Takes the first two whole numbers in the text, so width and height must come before any other
  // digits in the file.
  if (kind === '<svg') return file.toString().match(/\d+/g)?.map(Number) ?? [];
  // A GIF stores its size as 16-bit little-endian numbers; whatever else arrives here is read as a
  // PNG, with 32-bit big-endian ones.
  return kind === 'GIF8'
    ? [file.readUInt16LE(6), file.readUInt16LE(8)]
    : [file.readUInt32BE(16), file.readUInt32BE(20)];
}

test('every picture is drawn in its size', () => {
  const wrong = drawn.filter(([, { uri, width, height }]) => {
    const [w = 0, h = 0] = sizeOf(readFileSync(`public${uri}`));
    // One pixel of difference is allowed for rounding. A size that could not be read counts as 0
    // and fails.
    return Math.abs(w - width) > 1 || Math.abs(h - height) > 1;
  });
  expect(wrong).toEqual([]);
});

test('names that are put together at run time exist', () => {
  // Counts from 1, so `place - 1` below gives 0 to 2, and `band * 10` gives 10 to 90.
  const count = (last: number, name: (n: number) => string) =>
    Array.from({ length: last }, (_, i) => name(i + 1));
  const names = [
    ...count(11, (level) => `img_vip_level_${level}`),
    ...count(11, (level) => `icon_vip_lv${level}`),
    ...count(6, (level) => `icon_vip_lvStreamer${level}`),
    ...count(8, (level) => `icon_vip_lvStreamer_Contracted${level}`),
    ...count(12, (privilege) => `icon_vip_feature_${privilege}_h`),
    ...count(12, (privilege) => `icon_vip_feature_${privilege}_n`),
    ...count(3, (rank) => `icon_hourly_rank_top${rank}`),
    ...count(3, (place) => `ic_heart_${place}`),
    ...count(3, (place) => `img_live_pk_${place - 1}st`),
    ...count(9, (band) => `bg_user_level_lv${band * 10}`),
    ...['xs', 'sm', 'md', 'lg', 'xl'].map((length) => `blur_message_${length}`),
    ...['', '_en', '_kr', '_mena'].flatMap((language) =>
      ['img_star_hint', 'img_star_hint_male', 'img_viewers', 'img_viewers_male'].map(
        (teaser) => teaser + language,
      ),
    ),
  ];
  expect(names.filter((name) => !pictureNamed(name))).toEqual([]);
});

test('a decoration is an address or a name, and an unknown name shows nothing', () => {
  expect(decorationPicture('https://pictures.example/crown.png')).toEqual({
    uri: 'https://pictures.example/crown.png',
  });
  expect(decorationPicture('img_crown')).toBe(ImageAssets.img_crown);
  // `toString` exists on every plain object, so it shows that inherited properties do not count as
  // pictures.
  for (const name of ['img_avatar_badge_pig', 'toString', 'hello_sent', '', undefined])
    expect(decorationPicture(name)).toBeUndefined();
});
