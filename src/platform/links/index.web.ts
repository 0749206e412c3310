import { emitDeviceEvent, onDeviceEvent } from '../deviceEvents';
import { openPermissionSetting } from '../systemSettings';

/** `?link=` in the page's address acts as the link that opened the app. It is removed, for reloads. */
export async function initialUrl(): Promise<string | null> {
  const address = new URL(location.href);
  const link = address.searchParams.get('link');
  if (link === null) return null;
  address.searchParams.delete('link');
  history.replaceState(history.state, '', address);
  return link;
}

export const onLink = (open: (url: string) => void): void =>
  void onDeviceEvent('OnLinkOpened', open);

/** The schemes that browsers can open; all others belong to phone apps. */
const OPENED = /^(https?|tel|mailto|sms|geo):/;

export async function openUrl(url: string): Promise<void> {
  if (url.startsWith('app-settings:')) return openPermissionSetting();
  if (url.startsWith('orlem:')) return emitDeviceEvent('OnLinkOpened', url);
  const known = url.replace(/^telprompt:/, 'tel:');
  if (!OPENED.test(known)) throw new Error(`Nothing here opens ${url}`);
  window.open(known, '_blank', 'noopener');
}
