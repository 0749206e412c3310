import type { VoiceTag } from '@/auth/onboarding/VoiceTypeTags';
import type { getWantTargetLabelTags } from '@/auth/onboarding/WantTargetLabel';
import type { User } from '@/models/User';
import type { Voice } from '@/models/user/personFields';
import type { ScreenLoaders } from '@/platform/navigator/types';

interface StarEditProps {
  user: User;
  /** From the star list, the member wants to be found there as soon as the profile is complete. */
  type: 'edit' | 'fromStarlist';
  refresh?: (saved: User) => void;
  /** Pictures were refused: they leave the profile with the editor, whatever else is changed. */
  hasToUpdatePictures?: boolean;
  /** From a mail's link, the member comes to prove their school. */
  viewFrom?: 'deeplink';
}

/** Both screens hand over what was chosen, or nothing. Without a receiver they save it themselves. */
interface Picker<Choice> {
  saveButtonPressed?: (choice?: Choice) => void;
}

/** Where members change their own profile. */
export interface EditScreens {
  'views.StarEditView': StarEditProps;
  'views.StarEditIntro': {
    intro: string;
    voice?: Voice;
    onIntroChange: (intro: string) => void;
    onRecordFinished: (voice?: Voice) => void;
  };
  'views.WantTargetView': Picker<ReturnType<typeof getWantTargetLabelTags>[number]>;
  'views.VoiceTypeSelectorView': Picker<VoiceTag> & { currentTag?: VoiceTag };
  /** Asks for the picture and the intro that a call needs. */
  'views.UploadAvatarView': {
    user?: User;
    type?: 'edit';
    refresh?: () => void;
    /** Runs when the screen has gone. */
    unmountCallback?: () => void;
  };
}

export const editScreens: ScreenLoaders<EditScreens> = {
  'views.StarEditView': () => import('./screens/StarEditView'),
  'views.StarEditIntro': () => import('./screens/StarEditIntro'),
  'views.WantTargetView': () => import('./screens/WantTargetView'),
  'views.VoiceTypeSelectorView': () => import('./screens/VoiceTypeSelectorView'),
  'views.UploadAvatarView': () => import('./screens/UploadAvatarView'),
};
