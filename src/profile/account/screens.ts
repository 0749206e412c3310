import type { ScreenLoaders } from '@/platform/navigator/types';
import type { DeletionReason } from '@/ui/requests';

/** The pages that ask why the member leaves. */
interface Leaving {
  /** Calls back when the service has answered; a deleted account is signed out then. */
  deleteAccount: (reason: DeletionReason, done: () => void) => void;
}

/** How members reach the people behind the app, and how they leave. */
export interface AccountScreens {
  'views.FeedbackView': object;
  'views.FAQView': object;
  'views.NPSView': {
    /** False: what the page says is not heard. */
    webMessage?: boolean;
  };
  'views.DeleteAccount': Leaving;
  'views.DeleteAccountDontLikeOL': Leaving;
  'views.DeleteAccountOther': Leaving;
}

export const accountScreens: ScreenLoaders<AccountScreens> = {
  'views.FeedbackView': () => import('@/ui/Placeholder'),
  'views.FAQView': () => import('@/ui/Placeholder'),
  'views.NPSView': () => import('@/ui/Placeholder'),
  'views.DeleteAccount': () => import('@/ui/Placeholder'),
  'views.DeleteAccountDontLikeOL': () => import('@/ui/Placeholder'),
  'views.DeleteAccountOther': () => import('@/ui/Placeholder'),
};
