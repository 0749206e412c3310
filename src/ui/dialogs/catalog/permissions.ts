/*
 * Explains permissions and leads the member to the settings where they can be changed. None of the
 * dialogs asks the system for a permission: they open a settings page or run the caller's
 * callback, and the caller has to read the outcome afterwards. The page for tracking depends on
 * the iOS version and is chosen by trackingPage at the moment of the press.
 */
import { quietly } from '@/core/quietly';
import {
  AskTrackingPermissionBtn,
  CameraPermissionBtn,
  FBVerifyTrackingPermissionBtn,
  RequestNotificationPermissionBtn,
} from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { systemVersion } from '@/platform/device';
import { openUrl } from '@/platform/links';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '../../images';
import { openPermissionPage } from '../openPermissionPage';
import { DialogName } from './DialogName';
import { type Action, openDialog } from './openDialog';

/** From this iOS version on, the switch for tracking is on the app's own page. */
const TRACKING_ON_APP_PAGE = 14.5;

/** Explanations of the system's permissions. */
export const permissions = {
  // Cancel has no action, so the caller is not told of a refusal. A caller that waits for the
  // camera must check the permission itself.
  cameraPermissionDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.CameraPermission,
      headerIcon: ImageAssets.img_dialog_camera,
      title: Strings.cameraPermission_title,
      message: Strings.cameraPermission_desc,
      actions: [
        { text: Strings.cancel, buttonName: CameraPermissionBtn.Cancel },
        {
          text: Strings.permissionSetting,
          buttonName: CameraPermissionBtn.Setting,
          // 'app-settings:' is the iOS address of this app's own page in the settings, where the
          // camera switch is.
          onPress: () => openPermissionPage('app-settings:'),
        },
      ],
      cancelable: true,
    }),

  // Without `goSettings` the OK button gets no action at all, and the dialog is a mere hint. With
  // it, the wrapper keeps whatever the button passes to its handler from reaching the callback.
  requestNotificationHint: (navigator: Navigator, goSettings?: Action) =>
    openDialog(navigator, {
      name: DialogName.RequestNotificationHint,
      headerIcon: ImageAssets.img_cat_permission,
      title: Strings.dialogTemplates_requestNotificationHintTitle,
      message: Strings.dialogTemplates_requestNotificationHintDesc,
      actions: [
        {
          text: Strings.promMatchDialog_cancel,
          buttonName: RequestNotificationPermissionBtn.Cancel,
        },
        {
          text: Strings.ok,
          buttonName: RequestNotificationPermissionBtn.SettingNotification,
          onPress: goSettings && (() => goSettings()),
        },
      ],
    }),

  guideToEnabledTrackingPermission: (navigator: Navigator) =>
    openDialog(navigator, {
      name: 'guideToEnabledTrackingPermission',
      headerIcon: ImageAssets.img_cat_protection,
      title: Strings.dialogTemplates_guideToEnabledTrackingTitle,
      message: Strings.dialogTemplates_guideToEnabledTrackingDesc,
      actions: [
        { text: Strings.cancel, buttonName: FBVerifyTrackingPermissionBtn.Cancel },
        {
          text: Strings.permissionSetting,
          buttonName: FBVerifyTrackingPermissionBtn.GoToSetting,
          // trackingPage is declared further down as a constant. That works because it is first
          // used on a press, long after the module has loaded; calling it while `permissions` is
          // being built would throw. Versions are compared as decimals: '14.4.2' is read as 14.4
          // and leads to the privacy page, while '14.5.1' is read as 14.5 and leads to the app's
          // page. An unreadable version gives NaN, fails the comparison and also leads to the
          // privacy page.
          onPress: () => quietly(() => openUrl(trackingPage(systemVersion()))),
        },
      ],
    }),

  // Both buttons run the same `done` without an argument, so the caller learns that the member has
  // answered, but not how. The two answers differ only in the button names used for tracking.
  requestTrackingPermissionDialog: (done: Action, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'AskTrackingPermissionDialog',
      headerIcon: ImageAssets.img_cat_protection,
      title: Strings.dialogTemplates_requestTrackingTitle,
      message: Strings.dialogTemplates_requestTrackingDesc,
      actions: [
        {
          text: Strings.dialogTemplates_requestTrackingCtaDisallow,
          buttonName: AskTrackingPermissionBtn.Disallow,
          tone: 'danger',
          onPress: () => done(),
        },
        {
          text: Strings.dialogTemplates_requestTrackingCtaAllow,
          buttonName: AskTrackingPermissionBtn.Allow,
          onPress: () => done(),
        },
      ],
    }),
};

/** The settings page with the switch for tracking, by iOS version. */
const trackingPage = (version: string) =>
  Number.parseFloat(version) >= TRACKING_ON_APP_PAGE
    ? 'app-settings:'
    : 'App-Prefs:Privacy&path=USER_TRACKING';
