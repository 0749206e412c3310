import { ServerError } from '@/api/ServerError';
import { loadStrings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { Unreached } from '@/platform/SpokenError';
import { phoneStore } from '@/platform/store';
import { whileBusy } from './openPaywalls';
import { restoreAfterReturn, restorePurchases } from './restore';

jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));
jest.mock('@/platform/store', () => ({ phoneStore: { owned: jest.fn() } }));
jest.mock('@/platform/os', () => ({ isAndroid: true, isIOS: false, os: 'android' }));

beforeAll(() => loadStrings('en'));

it.each([
  ['there is nothing to restore', async () => [], 'No purchase needed to be restored'],
  [
    'the store is not reached',
    () => Promise.reject(new Unreached()),
    'Failed to connect to server',
  ],
  ['the service refuses', () => Promise.reject(new ServerError({ message: 'Busy' })), 'Busy'],
])('says in plain words that %s', async (_, owned, text) => {
  jest.mocked(phoneStore.owned).mockImplementationOnce(owned);
  await restorePurchases();
  expect(jest.mocked(alert).mock.lastCall?.[0]).toBe(text);
});

it('leaves a purchase in peace that still runs when the member comes back', async () => {
  jest.clearAllMocks();
  await whileBusy(() => restoreAfterReturn({} as Navigator));
  expect(phoneStore.owned).not.toHaveBeenCalled();
  expect(alert).not.toHaveBeenCalled();
});
