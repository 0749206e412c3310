/*
 * Drives `ReportService` through its sheets and prompt on a test phone, with the two API calls
 * spied on and platform alerts recorded in `mockAlerts`. `choose` presses an entry on the screen,
 * while `answer` presses a button of the newest recorded alert and takes that alert away. So
 * `titles` lists just the alerts that are still unanswered.
 */
import { fireEvent, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { AlertButton } from '@/platform/alerts/types';
import type { Navigator } from '@/platform/navigator/types';
import { Unreached } from '@/platform/SpokenError';
import { pass, press, startPhone } from '@/ui/dialogs/testPhone';
import { ReportService } from './ReportService';

jest.mock('@/core/tracking/reportEvent');
/**
 * Jest hoists the mock below above this line, and lets its factory use this variable because the
 * name starts with `mock`. The array is read when an alert is shown, by which time it exists.
 */
const mockAlerts: { title: string; buttons: readonly AlertButton[] }[] = [];
jest.mock('@/platform/alerts', () => ({
  alert: (title: string, _: string, buttons: readonly AlertButton[]) =>
    mockAlerts.push({ title, buttons }),
}));

const ANN = 7;
const client = ApiClient.sharedInstance();
const report = jest.spyOn(client, 'professionsReport');
const block = jest.spyOn(client, 'blockUserV2');
const hidden = jest.fn();
EventBus.addListener('blockUserChanged', hidden);

let navigator: Navigator;
beforeEach(async () => {
  navigator = await startPhone();
  jest.clearAllMocks();
  mockAlerts.length = 0;
  // `clearAllMocks` forgets calls but keeps results, so the rejection set by one test would reach
  // the next without these two lines.
  report.mockResolvedValue({ success: true });
  block.mockResolvedValue({});
  session.user = new User();
});

/** Presses a button of the newest alert. */
async function answer(name: string) {
  // Taking the alert off the list leaves room to check what the press itself brings up. If no
  // alert or button matches, nothing is pressed.
  mockAlerts
    .pop()
    ?.buttons.find(({ text }) => text === name)
    ?.onPress?.();
  await pass(1_000);
}

/**
 * Waits first for the sheet to open, and afterwards for what the choice sets off.
 */
async function choose(name: string) {
  await pass(1_000);
  press(name);
  await pass(1_000);
}

const titles = () => mockAlerts.map(({ title }) => title);

it('asks first, then sends the chosen reason or the written one', async () => {
  const done = jest.fn();
  new ReportService(ANN, navigator).reportOrBlock();
  await choose('Block or report this user');
  await choose('Suspected Fraud');
  // The id is the place of the reason in the sheet, counted from 0, so the second reason sends 1.
  expect(report).toHaveBeenLastCalledWith(ANN, { reason_id: 1 });
  expect(titles()).toEqual(['Thanks for Reporting.']);

  new ReportService(ANN, navigator).blockUser(done);
  await choose('Others');
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Shouts' } });
  await choose('Submit');
  expect(report).toHaveBeenLastCalledWith(ANN, { reason: 'Shouts' });
  // `done` waits for the confirmation to be read, not for the report to arrive. Words of their own
  // carry no id, hence `undefined` below.
  expect(done).not.toHaveBeenCalled();
  await answer('OK');
  expect(done).toHaveBeenCalledWith(undefined);
});

it('thanks nobody for a report that was not taken', async () => {
  report.mockRejectedValue(new Unreached());
  new ReportService(ANN, navigator).blockUser();
  await choose('Impostor Account');
  expect(titles()).toEqual(['Failed to connect to server']);
});

it('takes a blocked member out of everything, but not before the block holds', async () => {
  const done = jest.fn();
  // Neither does the service say what has come of it.
  block.mockRejectedValueOnce(new Unreached()).mockRejectedValueOnce(new Unreached());
  new ReportService(ANN, navigator).blockUser(done);
  await choose('Block This User');
  // Choosing the entry opens the confirmation; both requests wait for its button.
  expect(report).not.toHaveBeenCalled();
  await answer('Block');
  expect(titles()).toEqual(['Failed to connect to server']);
  expect(hidden).not.toHaveBeenCalled();

  await answer('Block This User');
  expect(titles()).toEqual(['Blocked successfully']);
  // This went out with the first attempt. The retry in the alert repeats the block alone.
  expect(report).toHaveBeenCalledWith(ANN, { reason_id: 3 });
  expect(hidden).toHaveBeenCalledWith(ANN);
  await answer('OK');
  expect(done).toHaveBeenCalledWith(3);
});
