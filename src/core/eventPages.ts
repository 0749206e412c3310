import { session } from './session/state';
import { settings } from './settings';

const hosts = settings.EVENT_PAGE_HOSTS.split(' ');

export function parsedAddress(address: string): URL | undefined {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

/** Whether the address, or the origin, is one of the service's own event pages. */
export const isEventPage = (address: string) => hosts.includes(parsedAddress(address)?.host ?? '');

/** Tells an event page who the member is. The address then opens the member's session: it is shown to nobody else. */
export function getAttachedUserInfoUrl(address?: string): string | undefined {
  if (!address) return undefined;
  const { token, id } = session.user ?? {};
  const query = parsedAddress(address)?.searchParams;
  const isTold = query?.get('t') && query.get('id');
  if (!token || !id || isTold || !isEventPage(address)) return address;
  return `${address}${address.includes('?') ? '&' : '?'}t=${token}&id=${id}`;
}

/** The address as it may be passed on, without the member's session. */
export function withoutUserInfo(address: string): string {
  const url = parsedAddress(address);
  if (!url) return address;
  url.searchParams.delete('t');
  url.searchParams.delete('id');
  return url.href;
}
