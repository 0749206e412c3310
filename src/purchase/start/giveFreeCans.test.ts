/*
 * Takes giveFreeCans through every answer of the service, and checks that the gift stays due until
 * it is granted and that the dialog then appears once, with the granted amount.
 */
import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { giveFreeCans } from './giveFreeCans';

const mockTell = jest.fn();
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({ getFreeCansDialog: (_: unknown, amount: number) => mockTell(amount) }),
}));

it('gives the cans of the first membership once, and not before the service has', async () => {
  session.countryCode = 'TW';
  const client = ApiClient.sharedInstance();
  jest.spyOn(client, 'fetchCoin').mockResolvedValue(50);
  // Answers are used up in order, one for each call that reaches the service.
  jest
    .spyOn(client, 'freeCansToNewSubscriber')
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce({ success: false })
    .mockResolvedValue({ success: true, amount: 50 });
  const screen = new MainScreen({} as Navigator);
  const give = () => giveFreeCans(screen).catch(() => 'offline');
  // Nothing is due yet, so this run uses up no answer.
  expect(await give()).toBe(false);
  await storage.set(Constants.FIRST_BUY_VIP_PREMIUMAURIX, 'true');
  // The runs go one after another: rejected, declined, granted, and no longer due.
  expect([await give(), await give(), await give(), await give()]).toEqual([
    'offline',
    false,
    true,
    false,
  ]);
  expect(mockTell.mock.calls).toEqual([[50]]);
});
