/*
 * Runs links through openStoreLink with settings, token service and opener mocked, and compares
 * the addresses that reach the opener. A refused link leaves that list empty.
 */
import { openStoreLink } from './openStoreLink';

jest.mock('@/core/settings', () => ({
  settings: { WEB_STORE_URL: 'https://store.example/top-up', EVENT_PAGE_ORIGINS: '' },
}));
/**
 * Jest moves the mocks above the imports and lets their factories refer to outer variables whose
 * names start with mock. Both are read only when a link is opened.
 */
const mockOpened: string[] = [];
const mockToken = jest.fn();
jest.mock('@/platform/links', () => ({ openUrl: async (url: string) => mockOpened.push(url) }));
jest.mock('@/api/ApiClient', () => ({
  ApiClient: { sharedInstance: () => ({ olJwtToken: mockToken }) },
}));

beforeEach(() => {
  // The plus sign shows that the token is percent-encoded: a raw one in a query would be read back
  // as a space.
  mockToken.mockResolvedValue({ success: true, jwt_token: 'a+b' });
  // Emptied in place, since the mocked openUrl pushes into this very array.
  mockOpened.length = 0;
});

it.each([
  ['https://store.example/top-up', 'https://store.example/top-up?t=a%2Bb'],
  ['https://store.example/?from=room#cans', 'https://store.example/?from=room&t=a%2Bb#cans'],
  // Only the store gets the session.
  ['http://store.example/', 'http://store.example/'],
  ['https://store.example.evil.example/', 'https://store.example.evil.example/'],
  ['https://store.example@evil.example/', 'https://store.example@evil.example/'],
  ['javascript:alert(1)', undefined],
  ['tel:110', undefined],
  ['come and see', undefined],
])('opens %s as %s', async (text, opened) => {
  await openStoreLink(text);
  expect(mockOpened).toEqual(opened ? [opened] : []);
});

it('opens the store without the token when the service gives none', async () => {
  // signedIn rejects before it touches the address, so its caller falls back to the unchanged
  // page.
  mockToken.mockRejectedValue(new Error('offline'));
  await openStoreLink('https://store.example/');
  expect(mockOpened).toEqual(['https://store.example/']);
});
