import { openUrl } from '@/platform/links';
import { isIOS } from '@/platform/os';
import { Constants } from './Constants';
import { quietly } from './quietly';
import { settings } from './settings';

/** A device that has no such app stays where it is. */
const open = (iphone: string, android: string) => quietly(() => openUrl(isIOS ? iphone : android));

export const openMapApp = (latitude: number, longitude: number) =>
  open(`maps:0,0?q=Map@${latitude},${longitude}`, `geo:0,0?q=${latitude},${longitude}(Map)`);

export const openPhoneApp = (phone: string) => open(`telprompt:${phone}`, `tel:${phone}`);

/** The app's own page in the phone's store, where it is updated and rated. */
export const openStorePage = () =>
  openUrl(isIOS ? Constants.IOS_APP_URL : Constants.ANDROID_APP_URL);

/** Hands a text to LINE, where the member chooses who gets it. */
export function sendByLine(text: string): void {
  const line = `${settings.LINE_URL}/R/`;
  quietly(() => openUrl(`${line}msg/text/?${encodeURIComponent(text)}`).catch(() => openUrl(line)));
}
