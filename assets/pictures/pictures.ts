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

/** What each of the app's built-in pictures shows. */
export const pictures = {
  ...icons,
  ...people,
  ...faces,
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
