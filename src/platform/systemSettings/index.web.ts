import { alert } from '../alerts';

/** Pages can't open the browser's settings, only describe where they are. */
export const openPermissionSetting = async (): Promise<void> =>
  alert(
    'Permissions',
    'Press the symbol beside the page’s address to choose what this page may use. Then come back.',
  );

export const openNotificationsSetting = openPermissionSetting;
