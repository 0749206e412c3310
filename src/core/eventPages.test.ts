import { User } from '@/models/User';
import { getAttachedUserInfoUrl, isEventPage, withoutUserInfo } from './eventPages';
import { session } from './session/state';
import { settings } from './settings';

const page = `${settings.EVENT_PAGE_DOMAIN}/event/summer`;

describe('event pages', () => {
  beforeEach(() => {
    session.user = Object.assign(new User(), { id: 7, token: 'secret' });
  });

  it.each([
    ['', undefined],
    [page, `${page}?t=secret&id=7`],
    [`${page}?a=1`, `${page}?a=1&t=secret&id=7`],
    [`${page}?t=old&id=7`, `${page}?t=old&id=7`],
    [`${page}?t=&id=7`, `${page}?t=&id=7&t=secret&id=7`],
    ['https://elsewhere.example/event', 'https://elsewhere.example/event'],
    [`https://elsewhere.example/?${page}`, `https://elsewhere.example/?${page}`],
    ['nonsense', 'nonsense'],
  ])('tells who the member is only to them: %s', (address, told) => {
    expect(getAttachedUserInfoUrl(address)).toBe(told);
  });

  it('tells nothing before the sign-in', () => {
    session.user = undefined;
    expect(getAttachedUserInfoUrl(page)).toBe(page);
  });

  it('knows them by the whole host', () => {
    const { host } = new URL(page);
    const strangers = [`https://${host}.example`, `https://evil.example/${host}`, 'null'];
    expect(strangers.map(isEventPage)).toEqual([false, false, false]);
    expect(isEventPage(new URL(page).origin)).toBe(true);
  });

  it('passes addresses on without the member’s session', () => {
    expect(withoutUserInfo(`${page}?a=1&t=secret&id=7#top`)).toBe(`${page}?a=1#top`);
  });
});
