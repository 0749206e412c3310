/*
 * Plays attempts to redeem a code through a fake navigator, then checks the resulting dialog and
 * the member's balance. The helper type makes one whole attempt: it opens the form, presses the
 * second action with the given text and reads the dialog that follows. The spies are shared by the
 * tests, while the session's member is made anew before each one.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { DialogSettings } from '@/ui/dialogs/DialogSettings';
import type { TextDialogSettings } from '@/ui/dialogs/TextDialogBuilder';
import { askForCode } from './askForCode';

/**
 * Used as a stack: pop takes the dialog shown last, so the form has to be taken off before the
 * result is read.
 */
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
  // The async variant also lets pending promises settle, which plain timer steps would not.
  await jest.advanceTimersByTimeAsync(600);
  // Index 1 is the redeem action; dismiss stands at 0.
  opened.pop()?.actions?.[1]?.onPress?.(text, '');
  await jest.advanceTimersByTimeAsync(600);
  // When no dialog followed, as with a blank in the code, both values are undefined.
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
  // The code was typed in small letters, so this also checks that it is sent in capitals.
  expect(redeem.mock.lastCall?.[0]).toEqual({ code: 'ORLEM' });
  expect(session.user).toMatchObject({ coin: 60, membership });
});

it('offers another try, unless the code helps nobody', async () => {
  redeem.mockRejectedValueOnce(refusal(2009));
  expect(await type('GONE')).toEqual(['Failure', 'Confirm']);
  const used: string[] = [];
  // A second run with the same code throws 2009, which would end in Failure with Confirm. The
  // later success for ORLEM shows that the repeated attempt was not refused as used.
  const service = keyedService(({ code }: { code: string }) => {
    if (used.includes(code)) throw refusal(2009);
    used.push(code);
    return { coin: 60 };
  });
  redeem.mockImplementation(service.operation as never);
  service.line.push('lost', 'cut');
  expect(await type('ORLEM')).toEqual(['Failure', 'Retry']);
  expect(session.user?.coin).toBe(10);
  // It had arrived, and the service takes no code twice.
  expect(await type('ORLEM')).toEqual(['Success', 'Confirm']);
  expect(session.user?.coin).toBe(60);
});

it('sends no code with blanks', async () => {
  // Calls from the earlier tests would otherwise count in the last check.
  redeem.mockClear();
  // The blanks stand inside, at the end and at the start, and include a tab and a line break.
  for (const text of ['OR LEM', 'ORLEM\t', '\nORLEM']) await type(text);
  expect(alert).toHaveBeenCalledTimes(3);
  expect(redeem).not.toHaveBeenCalled();
});
