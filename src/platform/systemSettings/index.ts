import { applicationId } from 'expo-application';
import { Linking } from 'react-native';
import { isAndroid } from '../os';

/** The app's own page in the system's settings, where the member changes its permissions. */
export const openPermissionSetting = (): Promise<void> => Linking.openSettings();

/** The page of the app's notifications; an iPhone has them on the app's own page. */
export const openNotificationsSetting = (): Promise<void> =>
  isAndroid
    ? Linking.sendIntent('android.settings.APP_NOTIFICATION_SETTINGS', [
        { key: 'android.provider.extra.APP_PACKAGE', value: applicationId ?? '' },
      ])
    : Linking.openSettings();
