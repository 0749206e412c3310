/*
 * Tests that a gift and a prize survive a failed claim: each case lets the first request fail,
 * checks the alert, then repeats the claim with success. Alerts are caught in an array instead of
 * being shown, and the helpers of the test phone move time and press buttons.
 */
import { render } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { AlertButton } from '@/platform/alerts/types';
import type { Navigator } from '@/platform/navigator/types';
import { Unreached } from '@/platform/SpokenError';
import { storage } from '@/platform/storage';
import { pass, press, startPhone } from '@/ui/dialogs/testPhone';
import { offerPrize } from '../state/offerPrize';
import { SeasonalGift } from './SeasonalGift';

/**
 * Jest lifts the mock calls above the imports and lets their factories use outer variables only
 * when the names start with mock.
 */
const mockAlerts: { title: string; buttons?: readonly AlertButton[] }[] = [];
jest.mock('@/platform/alerts', () => ({
  alert: (title: string, _: string, buttons: AlertButton[]) => mockAlerts.push({ title, buttons }),
}));

jest.mock('@/media/playAppSound', () => ({ playAppSound: () => () => {} }));

const client = ApiClient.sharedInstance();
const offline = () => Promise.reject(new Unreached());
const failure = { title: 'Failed to connect to server' };

let navigator: Navigator;
beforeEach(async () => {
  navigator = await startPhone();
  // Emptied in place, since the mock keeps pushing to this same array.
  mockAlerts.length = 0;
});
afterEach(() => jest.useRealTimers());

it('keeps a seasonal gift in reach until it was handed over', async () => {
  session.user = Object.assign(new User(), { enableXmasGift: true });
  // Below the chance of 0.7, so the gift is drawn.
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  const redeem = jest.spyOn(client, 'redeemXmasBadge').mockImplementationOnce(offline);
  render(<SeasonalGift navigator={navigator} />);
  // Lets the stored count be read first; the five minutes begin only after that.
  await pass(0);
  await pass(300_000);
  press('Find your gift');
  await pass(0);
  expect(mockAlerts).toMatchObject([failure]);

  redeem.mockResolvedValueOnce({});
  // Longer than the 15 seconds a gift stays, so the second press finds it only if the failed claim
  // stopped the leaving timer.
  await pass(20_000);
  press('Find your gift');
  await pass(1000);
  expect(mockAlerts).toHaveLength(1);
  expect(await storage.get('xmas_gift')).toBe('4');
});

it('lets a prize go only when it was collected, or left on purpose', async () => {
  const redeem = jest.spyOn(client, 'redeemCnyPrize').mockImplementation(offline);
  const done = jest.fn();
  offerPrize('b1', done, navigator);
  await pass(1000);
  press('Collect');
  await pass(1000);
  expect(mockAlerts).toMatchObject([failure]);
  expect(done).not.toHaveBeenCalled();

  redeem.mockResolvedValue({});
  // The alert offers the same action again; done must follow only this second, successful try.
  mockAlerts[0]?.buttons?.find(({ text }) => text === 'Collect')?.onPress?.();
  await pass(0);
  expect(done).toHaveBeenCalledTimes(1);
});
