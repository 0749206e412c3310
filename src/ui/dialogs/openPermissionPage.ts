import { quietly } from '@/core/quietly';
import { openUrl } from '@/platform/links';
import { isIOS } from '@/platform/os';
import { openNotificationsSetting, openPermissionSetting } from '@/platform/systemSettings';

const openOnAndroid = (address: string) =>
  address.includes('notification') ? openNotificationsSetting() : openPermissionSetting();

/** Opens the system's settings: on an iPhone the page at the address, on Android the equivalent one. */
export const openPermissionPage = (address: string) =>
  quietly(() => (isIOS ? openUrl(address) : openOnAndroid(address)));
