/*
 * Checks what `Alerts.failure` tells the member for each kind of error, and that the alert for too
 * few cans leads to the store. The system's alert is replaced by a mock, whose last call shows the
 * title and the buttons.
 */
import { ServerError } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { TooFewCans } from '@/core/payOnce';
import { loadStrings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import { Unreached } from '@/platform/SpokenError';
import { StoreFailure } from '@/platform/store/types';
import { Alerts } from './Alerts';

jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));
// The expected texts below are English, so the strings must be loaded first.
beforeAll(() => loadStrings('en'));

it.each([
  ['what the service says', new ServerError({ message: 'Sold out' }), 'Sold out'],
  ['what the store says', new StoreFailure('failed', 'Card expired'), 'Card expired'],
  [
    'a ban, in place of its code',
    new ServerError({ message: 'E2004', code: 2004 }),
    'Your account has been banned',
  ],
  ['a lost connection', new Unreached('Request Timeout'), 'Failed to connect to server'],
  ['a refusal without words', new ServerError({}), 'Please try again later'],
  [
    'nothing of a fault in the app',
    new TypeError("Cannot read 'id' of undefined"),
    'Please try again later',
  ],
])('tells members %s', (_, error, text) => {
  Alerts.failure(error);
  // The first argument is the title, where the reason stands. `toContain` allows more words around
  // it.
  expect(jest.mocked(alert).mock.lastCall?.[0]).toContain(text);
});

it('leads to more cans whoever has too few', () => {
  const opened = jest.fn();
  EventBus.addListener('OpenCoinStore', opened);
  Alerts.failure(new TooFewCans(50));
  // The third argument holds the buttons. The last one buys cans; the one before it only puts it
  // off.
  const buttons = jest.mocked(alert).mock.lastCall?.[2];
  buttons?.at(-1)?.onPress?.();
  expect(opened).toHaveBeenCalledTimes(1);
});
