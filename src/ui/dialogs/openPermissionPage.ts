import { quietly } from '@/core/quietly';
import { openUrl } from '@/platform/links';
import { isIOS } from '@/platform/os';
import { openNotificationsSetting, openPermissionSetting } from '@/platform/systemSettings';

const openOnAndroid = (address: string) =>
  address.includes('notification') ? openNotificationsSetting() : openPermissionSetting();

/** Leads to the system's settings: on an iPhone to the page with the address, on Android to the one like it. */
export const openPermissionPage = (address: string) =>
  quietly(() => (isIOS ? openUrl(address) : openOnAndroid(address)));
