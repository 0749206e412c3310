/*
 * Follows a claim from the button of the pushed page to the session and the final dialog. The
 * API's operation is replaced by a `keyedService`, whose `line` makes the next request fail, and
 * the button is taken from the arguments of the mocked `push`. One press fails, then two at once
 * must pay a single time.
 */
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { User } from '@/models/User';
import type { Navigator, ScreenOptions } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { openCompensation } from './openCompensation';

/**
 * The prefix `mock` is needed: Jest hoists `jest.mock` and lets its factory use only outer
 * variables that are named so.
 */
const mockTell = jest.fn();
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({ redeemAndroidCompensationDialog: mockTell }),
}));

it('pays what a member is owed once, and leaves it open until then', async () => {
  session.user = Object.assign(new User(), { coin: 5, androidCompensation: { enabled: true } });
  const pay = jest.fn(() => ({ coin: 105, message: 'Yours' }));
  const service = keyedService(pay);
  jest
    .spyOn(ApiClient.sharedInstance(), 'redeemAndroidCompensation')
    .mockImplementation(service.operation as never);
  const fail = jest.spyOn(Alerts, 'failure').mockReturnValue();
  const push = jest.fn<void, [ScreenOptions<'views.BrowserView'>]>();
  openCompensation('https://events.example', { push } as unknown as Navigator);
  const button = push.mock.calls[0]?.[0].passProps?.bottomButton;
  const page = { close: jest.fn() };
  const press = async () => {
    button?.onPress?.(page as never);
    // `onPress` gives back no promise to await, so a timer lets those of the claim settle first.
    await new Promise((resolve) => setTimeout(resolve));
  };

  service.line.push('cut');
  await press();
  expect(fail).toHaveBeenCalled();
  expect(session.user).toMatchObject({ coin: 5, androidCompensation: { enabled: true } });

  // The balance would read 105 after two payments as well, since `pay` answers the same each time;
  // only the count of its calls proves that there was one.
  await Promise.all([press(), press()]);
  expect(pay).toHaveBeenCalledTimes(1);
  expect(session.user).toMatchObject({ coin: 105, androidCompensation: { enabled: false } });
  expect(mockTell).toHaveBeenCalledWith(page, { message: 'Yours', callback: page.close });
});
