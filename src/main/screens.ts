import type { ScreenLoaders } from '@/platform/navigator/types';
import type { DialogAction } from '@/ui/dialogs/DialogAction';
import type { NoticeContent } from '@/ui/dialogs/OLNotificationBuilder';

/** What `InAppNotice` hands to its screens. */
interface NoticeProps {
  payload?: { message?: string };
  clickAction?: () => void;
  dismiss: () => void;
}

export interface MainScreens {
  /** `routerData` is the place of the tab to open. */
  'views.MainView': { routerData?: number | string };

  /** What comes over whatever screen is open; the builders in `ui/dialogs` open them. */
  'views.OLNotification': NoticeContent;
  'views.OLSnackBar': { message?: string; button: DialogAction<[]>; dismiss: () => void };
  'views.SpotlightTopSnackBar': NoticeProps;
  'views.InAppNotification': NoticeProps;
  'views.NotificationPanel': NoticeProps;
  'views.CallingNotification': NoticeProps;
}

export const mainScreens: ScreenLoaders<MainScreens> = {
  'views.MainView': () => import('./screens/MainView'),
  'views.OLNotification': () => import('./screens/OLNotification'),
  'views.OLSnackBar': () => import('./screens/OLSnackBar'),
  'views.SpotlightTopSnackBar': () => import('./screens/SpotlightTopSnackBar'),
  'views.InAppNotification': () => import('./screens/InAppNotification'),
  'views.NotificationPanel': () => import('./screens/NotificationPanel'),
  'views.CallingNotification': () => import('./screens/NotificationPanel'),
};
