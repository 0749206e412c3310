/*
 * Ties the name of each notice to its props and to a function that imports its component when
 * called. The types of the props and the loaders share their keys.
 */
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { DialogAction } from '../dialogs/DialogAction';
import type { NoticeContent } from '../dialogs/OLNotificationBuilder';

/** The properties from `InAppNotice`. */
interface NoticeProps {
  /**
   * Both levels can be missing, so the notices read `payload?.message` and then show an empty
   * text.
   */
  payload?: { message?: string };
  clickAction?: () => void;
  dismiss: () => void;
}

/** The notices above all screens; the builders in `ui/dialogs` open them. */
export interface NoticeScreens {
  'views.OLNotification': NoticeContent;
  'views.OLSnackBar': { message?: string; button: DialogAction<[]>; dismiss: () => void };
  'views.SpotlightTopSnackBar': NoticeProps;
  'views.InAppNotification': NoticeProps;
  'views.NotificationPanel': NoticeProps;
  'views.CallingNotification': NoticeProps;
}

/**
 * Two names lead to `NotificationPanel`, so a change to that component alters
 * `views.CallingNotification` too.
 */
export const noticeScreens: ScreenLoaders<NoticeScreens> = {
  'views.OLNotification': () => import('./OLNotification'),
  'views.OLSnackBar': () => import('./OLSnackBar'),
  'views.SpotlightTopSnackBar': () => import('./SpotlightTopSnackBar'),
  'views.InAppNotification': () => import('./InAppNotification'),
  'views.NotificationPanel': () => import('./NotificationPanel'),
  'views.CallingNotification': () => import('./NotificationPanel'),
};
