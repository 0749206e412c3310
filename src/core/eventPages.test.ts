/*
 * Checks who gets the member's token and id: an address is compared by its parsed origin, uploads
 * are excluded, and parameters are added or removed without harming the rest of the address.
 */
import { User } from '@/models/User';
import { getAttachedUserInfoUrl, isEventPage, withoutUserInfo, withQuery } from './eventPages';
import { session } from './session/state';
import { settings } from './settings';

const page = `${settings.EVENT_PAGE_DOMAIN}/event/summer`;

describe('event pages', () => {
  // Set anew each time, since one test takes the user away.
  beforeEach(() => {
    session.user = Object.assign(new User(), { id: 7, token: 'secret' });
  });

  // Each row holds an address and what must become of it. An empty `t` counts as not told, so the
  // pair is appended once more. In the last row `..` climbs from `/event/summer` to `/files/1`,
  // which only the parsed address shows to be an upload.
  it.each([
    ['', ''],
    [page, `${page}?t=secret&id=7`],
    [`${page}?a=1`, `${page}?a=1&t=secret&id=7`],
    [`${page}#top`, `${page}?t=secret&id=7#top`],
    [`${page}?a=1#top?`, `${page}?a=1&t=secret&id=7#top?`],
    [`${page}?t=old&id=7`, `${page}?t=old&id=7`],
    [`${page}?t=&id=7`, `${page}?t=&id=7&t=secret&id=7`],
    ['https://elsewhere.example/event', 'https://elsewhere.example/event'],
    [`https://elsewhere.example/?${page}`, `https://elsewhere.example/?${page}`],
    ['nonsense', 'nonsense'],
    [`${settings.UPLOADS_URL}1`, `${settings.UPLOADS_URL}1`],
    [`${page}/../../files/1`, `${page}/../../files/1`],
  ])('tells who the member is only to them: %s', (address, told) => {
    expect(getAttachedUserInfoUrl(address)).toBe(told);
  });

  it('tells nothing before the sign-in', () => {
    session.user = undefined;
    expect(getAttachedUserInfoUrl(page)).toBe(page);
  });

  it('knows them by the whole host', () => {
    const { host } = new URL(page);
    // The host is the beginning of a longer one, or stands in the path: a mere search for it in
    // the text would accept both.
    const strangers = [`https://${host}.example`, `https://evil.example/${host}`, 'null', ''];
    expect(strangers.some(isEventPage)).toBe(false);
    expect(isEventPage(new URL(page).origin)).toBe(true);
  });

  it('tells nothing over a line that others can read', () => {
    // The other scheme makes another origin, whichever one the settings use.
    const [scheme, other] = page.startsWith('https') ? ['https', 'http'] : ['http', 'https'];
    const address = page.replace(scheme, other);
    expect(getAttachedUserInfoUrl(address)).toBe(address);
  });

  it('adds what a page is told besides', () => {
    const query = { cans: 20, from: 'a b&c', missing: undefined };
    // The additions go before the fragment. Encoding keeps the `&` in the value from starting a
    // parameter of its own.
    expect(withQuery(`${page}?a=1#top`, query)).toBe(`${page}?a=1&cans=20&from=a%20b%26c#top`);
    expect(withQuery(page, {})).toBe(page);
  });

  it('passes addresses on without the member’s session', () => {
    expect(withoutUserInfo(`${page}?a=1&t=secret&id=7#top`)).toBe(`${page}?a=1#top`);
  });
});
