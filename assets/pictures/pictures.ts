import { type Picture, square } from '../../tools/pictures/picture';
import { at } from '../../tools/pictures/shapes';
import { dialogs } from './dialogs';
import { discover } from './discover';
import { faceFilter } from './faceFilter';
import { faces } from './faces';
import { icons } from './icons';
import { levels } from './levels';
import { live } from './live';
import { match } from './match';
import { monsters } from './monster';
import { movingPictures } from './moving';
import { onboarding } from './onboarding';
import { people } from './people';
import { stickers } from './stickers';
import { store } from './store';
import { teasers } from './teasers';
import { vipLevels } from './vipLevels';
import { welcome } from './welcome';

const { pic1, pic2, img_avatar_default } = people;
const members = { pic1, pic2, img_avatar_default, ...faces };
/** The names of faces that are drawn for places of all sizes. */
export type DrawnFace = keyof typeof members;

/** As wide as a phone, for members whose face fills the screen. */
const largeFaces = Object.fromEntries(
  Object.entries(members).map(([name, { width, frames }]) => [
    `${name}_large`,
    square(390, at(0, 0, frames.join(''), { scale: 390 / width })),
  ]),
) as Record<`${DrawnFace}_large`, Picture>;

/** What each of the app's built-in pictures shows. */
export const pictures = {
  ...icons,
  ...people,
  ...faces,
  ...largeFaces,
  ...levels,
  ...vipLevels,
  ...dialogs,
  ...store,
  ...discover,
  ...match,
  ...live,
  ...monsters,
  ...faceFilter,
  ...teasers,
  ...onboarding,
  ...welcome,
  ...stickers,
  ...movingPictures,
};

export type PictureName = keyof typeof pictures;
