import { quietly } from '@/core/quietly';
import { openUrl } from '@/platform/links';
import { isIOS } from '@/platform/os';
import { openPermissionSetting } from '@/platform/systemSettings';

/** Leads to the system's settings: on an iPhone to the page with the address, on Android to the app's permissions. */
export const openPermissionPage = (address: string) =>
  quietly(() => (isIOS ? openUrl(address) : openPermissionSetting()));
