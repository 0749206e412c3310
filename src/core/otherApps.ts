import { openUrl } from '@/platform/links';
import { isIOS } from '@/platform/os';
import { quietly } from './quietly';

/** A device that has no such app stays where it is. */
const open = (iphone: string, android: string) => quietly(() => openUrl(isIOS ? iphone : android));

export const openMapApp = (latitude: number, longitude: number) =>
  open(`maps:0,0?q=Map@${latitude},${longitude}`, `geo:0,0?q=${latitude},${longitude}(Map)`);

export const openPhoneApp = (phone: string) => open(`telprompt:${phone}`, `tel:${phone}`);
