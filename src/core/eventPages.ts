import { session } from './session/state';
import { settings } from './settings';

const origins = settings.EVENT_PAGE_ORIGINS.split(' ').filter(Boolean);

export function parsedAddress(address: string): URL | undefined {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

/** What members have uploaded may lie on the same origin as the service's own pages. It never learns who looks at it. */
export const isUpload = ({ href }: URL): boolean => href.startsWith(settings.UPLOADS_URL);

/**
 * Whether the address, or the origin, is one of the service's own event pages. The scheme counts: what goes over an open
 * line can be read on the way.
 */
export function isEventPage(address: string): boolean {
  const url = parsedAddress(address);
  return url !== undefined && origins.includes(url.origin) && !isUpload(url);
}

type Query = Readonly<Record<string, string | number | undefined>>;

/** The address with more parameters, which stand behind those that it has. */
export function withQuery(address: string, query: Query): string {
  const [page = ''] = address.split('#', 1);
  const added = Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([name, value = '']) => `${name}=${encodeURIComponent(value)}`);
  if (added.length === 0) return address;
  return `${page}${page.includes('?') ? '&' : '?'}${added.join('&')}${address.slice(page.length)}`;
}

/** Tells an event page who the member is. The address then opens the member's session: it is shown to nobody else. */
export function getAttachedUserInfoUrl(address: string): string {
  const { token, id } = session.user ?? {};
  const query = parsedAddress(address)?.searchParams;
  const isTold = query?.get('t') && query.get('id');
  if (!token || !id || isTold || !isEventPage(address)) return address;
  return withQuery(address, { t: token, id });
}

/** The address as it may be passed on, without the member's session. */
export function withoutUserInfo(address: string): string {
  const url = parsedAddress(address);
  if (!url) return address;
  url.searchParams.delete('t');
  url.searchParams.delete('id');
  return url.href;
}
