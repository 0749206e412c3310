/*
 * Checks which picture `faceOf` picks: a member's own one by viewer and size, or a drawn one when
 * there is none to show. Uploaded pictures are compared by address, drawn ones by identity with
 * the built-in asset.
 */
import { faceOf } from './faceOf';
import { ImageAssets, type PictureName } from './images';

/**
 * Each address names its size, so a result shows which one was taken.
 */
const sizes = (name: string) => ({
  url: name,
  normal: { url: `${name} normal` },
  thumb: { url: `${name} thumb` },
});
/**
 * The profile picture nests its sizes in `asset` while the others are flat, which covers both
 * shapes.
 */
const ada = {
  id: 16,
  gender: false,
  profilePicture: { asset: sizes('profile') },
  clearPicture: sizes('clear'),
  picture: sizes('public'),
};

type Asked = Parameters<typeof faceOf>;

it.each<[string, Asked, string]>([
  ['on a profile', [ada], 'profile thumb'],
  ['in a friend’s messages', [ada, 'friend'], 'clear thumb'],
  ['by a stranger, on a stage', [ada, 'stranger', 'large'], 'public'],
  ['in the one size that is there', [{ picture: sizes('tiny').thumb }, 'stranger'], 'tiny thumb'],
])('is seen %s', (_, asked, uri) => {
  expect(faceOf(...asked)).toMatchObject({ uri });
});

const refused = { ...sizes('bare'), review_status: 'rejected' as const };

it('is drawn as large as it is seen', () => {
  const large = faceOf({ id: 31, gender: true }, 'profile', 'large');
  expect(large).toBe(ImageAssets.face_man15_large);
});

// Sixteen faces per gender: 16 % 16 is 0, the first, and 31 % 16 is 15, the last.
it.each<[string, Asked[0], PictureName]>([
  ['a woman', { id: 16, gender: false }, 'pic1'],
  ['another woman', { id: 31, gender: false }, 'face_woman15'],
  ['a man', { id: 31, gender: true }, 'face_man15'],
  ['a man with an empty picture', { gender: true, profilePicture: {} }, 'pic2'],
  ['a woman whose picture was refused', { ...ada, profilePicture: refused }, 'pic1'],
  ['somebody of whom no more is known', { id: 8 }, 'img_avatar_default'],
  ['nobody', undefined, 'img_avatar_default'],
])('is drawn for %s', (_, member, name) => {
  // Without this, a missing asset could pass as undefined equal to undefined.
  expect(ImageAssets[name]).toBeDefined();
  expect(faceOf(member)).toBe(ImageAssets[name]);
});
