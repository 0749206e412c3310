/*
 * Checks the order of events when a reason is pressed: the sheet closes, then a report goes out or
 * the member is thanked.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { Alerts } from '@/ui/dialogs/Alerts';
import { startPhone } from '@/ui/dialogs/testPhone';

/**
 * One log for all three mocks, so that their order can be compared.
 */
const seen: unknown[] = [];
jest
  .spyOn(ApiClient.sharedInstance(), 'reportMate')
  .mockImplementation(async (report) => void seen.push(report));
jest.spyOn(Alerts, 'alert').mockImplementation(() => void seen.push('thanks'));

it.each([
  [7, { id: 7, reason: 'v3/boring_conversation' }],
  // A recorded partner can't be reported to the service.
  [undefined, 'thanks'],
])('closes first, then tells why the member left %s', async (id, told) => {
  const navigator = await startPhone();
  // The screen reads its texts and theme while loading, hence the import after `startPhone`.
  const { default: HangoutFeedback } = await import('./HangoutFeedback');
  seen.length = 0;
  render(
    <HangoutFeedback navigator={navigator} mate={{ id }} select={() => void seen.push('closed')} />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'The conversation was boring' }));
  expect(seen).toEqual(['closed', told]);
});
