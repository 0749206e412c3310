import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import { isIOS } from '@/platform/os';
import { requestPermission } from '@/platform/permissions';
import { openPermissionSetting } from '@/platform/systemSettings';

/** Explains the missing permission, with a button to the settings. */
export const showMissingPermission = () =>
  alert(Strings.tool_noImagePermissionTitle, Strings.tool_noImagePermissionDesc, [
    { text: Strings.cancel, style: 'cancel' },
    { text: Strings.permissionSetting, onPress: openPermissionSetting },
  ]);

/** Asks for the permission on Android. An iPhone asks when the camera opens. */
export async function checkAndroidPhotoPermissions(): Promise<boolean> {
  if (isIOS) return true;
  const answer = await requestPermission('camera').catch(() => 'denied');
  if (answer === 'never_ask_again') showMissingPermission();
  return answer === 'granted';
}
