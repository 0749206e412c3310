import { ApiClient } from '@/api/ApiClient';
import { Once } from '@/api/route';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { DialogSettings } from '@/ui/dialogs/DialogSettings';
import type { TextDialogSettings } from '@/ui/dialogs/TextDialogBuilder';
import { askForCode } from './askForCode';

const opened: (TextDialogSettings & { settings?: DialogSettings })[] = [];
const navigator = {
  dismissLightBox: () => {},
  showLightBox({ passProps }: { passProps: TextDialogSettings }) {
    opened.push(passProps);
    return () => {};
  },
} as unknown as Navigator;

const redeem = jest.spyOn(ApiClient.sharedInstance(), 'redeemedCode');
const alert = jest.spyOn(Alerts, 'alert').mockImplementation();
const refusal = (code: number) => new ServerError({ message: 'No', code });

/** Returns the title of the resulting dialog, and its button. */
async function type(text: string) {
  askForCode({ navigator, whileBusy: (work) => void work() });
  await jest.advanceTimersByTimeAsync(600);
  opened.pop()?.actions?.[1]?.onPress?.(text, '');
  await jest.advanceTimersByTimeAsync(600);
  const { title, singleAction } = opened.pop()?.settings ?? {};
  return [title, singleAction?.text];
}

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.useFakeTimers();
  session.user = Object.assign(new User(), { coin: 10, membership: {} });
});

it('gives the member all that a code brings, and says so once', async () => {
  const membership = { is_premium_aurix: true };
  redeem.mockResolvedValueOnce({ increasing_coin: 50, coin: 60, membership, message: 'Enjoy!' });
  expect(await type('orlem')).toEqual(['Success', 'Confirm']);
  expect(redeem.mock.lastCall?.[0]).toEqual({ code: 'ORLEM' });
  expect(session.user).toMatchObject({ coin: 60, membership });
});

it('offers another try, unless the code helps nobody', async () => {
  redeem.mockRejectedValueOnce(refusal(2009));
  expect(await type('GONE')).toEqual(['Failure', 'Confirm']);
  redeem.mockRejectedValueOnce(new Error('offline'));
  expect(await type('ORLEM')).toEqual(['Failure', 'Retry']);
  expect(session.user?.coin).toBe(10);
  // The first try may have arrived: the next one must use the same key.
  redeem.mockResolvedValueOnce({ coin: 60 });
  await type('ORLEM');
  const [first, second] = redeem.mock.calls.slice(-2).map(([, once]) => once);
  expect([second, first]).toEqual([first, expect.any(Once)]);
});

it('sends no code with blanks', async () => {
  redeem.mockClear();
  for (const text of ['OR LEM', 'ORLEM\t', '\nORLEM']) await type(text);
  expect(alert).toHaveBeenCalledTimes(3);
  expect(redeem).not.toHaveBeenCalled();
});
