import type { ScreenLoaders } from '@/platform/navigator/types';
import type { DeleteAccount } from './state/useDeletion';

interface Leaving {
  deleteAccount: DeleteAccount;
}

/** How members reach the people behind the app, and how they leave. */
export interface AccountScreens {
  'views.FeedbackView': object;
  'views.FAQView': object;
  'views.NPSView': {
    /** False: what the page says is not heard. */
    webMessage?: boolean;
  };
  /** These three ask why the member leaves. */
  'views.DeleteAccount': Leaving;
  'views.DeleteAccountDontLikeOL': Leaving;
  'views.DeleteAccountOther': Leaving;
}

export const accountScreens: ScreenLoaders<AccountScreens> = {
  'views.FeedbackView': () => import('./screens/FeedbackView'),
  'views.FAQView': () => import('./screens/FAQView'),
  'views.NPSView': () => import('./screens/NPSView'),
  'views.DeleteAccount': () => import('./screens/DeleteAccount'),
  'views.DeleteAccountDontLikeOL': () => import('./screens/DeleteAccountDontLikeOL'),
  'views.DeleteAccountOther': () => import('./screens/DeleteAccountOther'),
};
