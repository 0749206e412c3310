/*
 * Ties the names of the account screens to their props and loaders. A loader is a dynamic import,
 * so a screen's module is fetched when its loader runs and not with this table.
 */
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { DeleteAccount } from './state/useDeletion';

/**
 * The function that deletes travels in the props: DeleteAccount hands it on to the two pages it
 * opens.
 */
interface Leaving {
  deleteAccount: DeleteAccount;
}

/** Support, feedback, and deleting the account. */
export interface AccountScreens {
  'views.FeedbackView': object;
  'views.FAQView': object;
  'views.NPSView': {
    /** False ignores the page's messages. */
    webMessage?: boolean;
  };
  /** These three ask for the reason of leaving. */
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
