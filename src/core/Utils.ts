import { ApiClient } from '@/api/ApiClient';
import * as keep from './keep';
import * as location from './location';
import * as mapKey from './mapKey';
import * as otherApps from './otherApps';
import * as dialogs from './pictures/dialogs';
import { checkAndroidPhotoPermissions } from './pictures/permission';
import * as pick from './pictures/pick';
import { imageResizer } from './pictures/resize';
import { languages } from './selectableLanguages';
import { updateUserCoin } from './session/member';
import * as periods from './time/periods';
import * as periodTexts from './time/periodTexts';
import { anonymous, commafy, distanceDisplay2 } from './wording';

/** Small services that many screens share. Each subject has a file of its own; here they are joined. */
export const Utils = {
  ...keep,
  ...location,
  ...mapKey,
  ...otherApps,
  ...dialogs,
  ...pick,
  ...periods,
  ...periodTexts,
  checkAndroidPhotoPermissions,
  imageResizer,
  languages,
  anonymous,
  commafy,
  distanceDisplay2,

  delay: (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms)),

  /** Rejects when the server does not tell. */
  async refreshUserCoin() {
    updateUserCoin(await ApiClient.sharedInstance().fetchCoin());
  },
};
