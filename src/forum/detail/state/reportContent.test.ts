/*
 * Walks through a report as a member would, by pressing a reason on the sheet, first with a
 * service that refuses and then with one that accepts. Alerts are collected in an array instead of
 * being shown, so the test can read their titles and press their buttons.
 */
import { ServerError } from '@/api/ServerError';
import type { AlertButton } from '@/platform/alerts/types';
import type { Navigator } from '@/platform/navigator/types';
import { pass, press, startPhone } from '@/ui/dialogs/testPhone';
import { reportContent } from './reportContent';

jest.mock('@/core/tracking/reportEvent');
/**
 * Jest lifts the mock below above this line, and lets its factory use an outer variable only if
 * the name starts with mock.
 */
const mockAlerts: { title: string; buttons?: readonly AlertButton[] }[] = [];
jest.mock('@/platform/alerts', () => ({
  alert: (title: string, _: string, buttons?: readonly AlertButton[]) =>
    mockAlerts.push({ title, buttons }),
}));

let navigator: Navigator;
beforeEach(async () => {
  navigator = await startPhone();
  mockAlerts.length = 0;
});

async function report(send: () => Promise<unknown>, done: () => void) {
  reportContent(navigator, send, done);
  // Gives the sheet time to open before the press, and again after it for the sheet to close and
  // the report to be sent.
  await pass(1_000);
  press('Hate Speech');
  await pass(1_000);
}

it('thanks for a report, and goes on, only when it has arrived', async () => {
  const done = jest.fn();
  await report(() => Promise.reject(new ServerError({ message: 'Not now' })), done);
  // Taking the failure out of the array leaves it empty, so the confirmation of the second report
  // is at index 0.
  expect(mockAlerts.pop()).toMatchObject({ title: 'Not now' });

  const send = jest.fn(async () => ({}));
  await report(send, done);
  expect(send).toHaveBeenCalledWith({ reason: 'hate_speech' });
  expect(mockAlerts[0]?.title).toMatch(/^Thanks for submitting a report/);
  // The arrival alone must not call it; only the press on the confirmation's button does.
  expect(done).not.toHaveBeenCalled();
  mockAlerts[0]?.buttons?.[0]?.onPress?.();
  expect(done).toHaveBeenCalledTimes(1);
});
