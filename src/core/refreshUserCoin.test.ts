import { ApiClient } from '@/api/ApiClient';
import { User } from '@/models/User';
import { refreshUserCoin } from './refreshUserCoin';
import { updateUserCoin } from './session/member';
import { session } from './session/state';

it('lets no older answer cover what a payment has told meanwhile', async () => {
  session.user = Object.assign(new User(), { coin: 100 });
  jest
    .spyOn(ApiClient.sharedInstance(), 'fetchCoin')
    .mockImplementationOnce(async () => {
      updateUserCoin(60);
      return 80;
    })
    .mockResolvedValueOnce(60);
  await refreshUserCoin();
  expect(session.user.coin).toBe(60);
});

it('keeps the known balance where an answer names none', async () => {
  session.user = Object.assign(new User(), { coin: 100 });
  const answer = jest.spyOn(ApiClient.sharedInstance(), 'fetchCoin');
  answer.mockResolvedValueOnce(undefined as never).mockResolvedValueOnce(70);
  await expect(refreshUserCoin()).rejects.toThrow();
  expect(session.user.coin).toBe(100);
  // It is asked for again with the next network.
  dispatchEvent(new Event('online'));
  await new Promise((resolve) => setTimeout(resolve));
  expect(session.user.coin).toBe(70);
});
