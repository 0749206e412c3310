import type { VoiceTag } from '@/auth/onboarding/VoiceTypeTags';
import type { getWantTargetLabelTags } from '@/auth/onboarding/WantTargetLabel';
import type { User } from '@/models/User';
import type { Voice } from '@/models/user/personFields';
import type { ScreenLoaders } from '@/platform/navigator/types';

interface StarEditProps {
  user: User;
  /** `fromStarlist`: the member enters the star list when the profile is complete. */
  type: 'edit' | 'fromStarlist';
  refresh?: (saved: User) => void;
  /** Some pictures were refused: they are removed when the editor closes, whatever else is saved. */
  hasToUpdatePictures?: boolean;
  /** Opened by the link in a mail, to verify the school. */
  viewFrom?: 'deeplink';
}

/** Both screens return the choice, or nothing. Without this callback they save it themselves. */
interface Picker<Choice> {
  saveButtonPressed?: (choice?: Choice) => void;
}

/** The screens to edit one's own profile. */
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
    /** Runs after the screen has closed. */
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
