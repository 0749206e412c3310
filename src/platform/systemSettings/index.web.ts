import { alert } from '../alerts';

/** No page can open a browser's settings, but it can say where they are. */
export const openPermissionSetting = async (): Promise<void> =>
  alert(
    'Permissions',
    'Press the symbol beside the page’s address to choose what this page may use. Then come back.',
  );

export const openNotificationsSetting = openPermissionSetting;
