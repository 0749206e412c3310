/*
 * Drives the hook with a deed whose promise the test settles by hand, then with one that answers
 * false and two that reject. The told texts are gathered in a list and the clan's reload is a
 * mock, so both can be checked.
 */
import { act, renderHook } from '@testing-library/react';
import { ServerError } from '@/api/ServerError';
import { loadStrings } from '@/i18n/Strings';
import { Unreached } from '@/platform/SpokenError';
import { renewClan } from './ownClan';
import { useClanChange } from './useClanChange';

jest.mock('./ownClan', () => ({ renewClan: jest.fn() }));

beforeAll(() => loadStrings('en'));

it('does one thing at a time, and says why it was not done', async () => {
  const told: string[] = [];
  const { result } = renderHook(() => useClanChange((text) => void told.push(text)));
  let end = (_: boolean) => {};
  const deed = jest.fn(() => new Promise<boolean>((resolve) => (end = resolve)));
  await act(async () => {
    void result.current.run(deed);
    void result.current.run(deed);
  });
  // The second run came while the first deed was pending: it was dropped, not queued.
  expect([deed.mock.calls.length, result.current.isBusy]).toEqual([1, true]);
  await act(async () => end(true));
  expect([told, result.current.isBusy]).toEqual([[], false]);
  expect(renewClan).not.toHaveBeenCalled();

  await act(() => result.current.run(async () => false));
  await act(() => result.current.run(() => Promise.reject(new ServerError({ message: 'Full' }))));
  await act(() => result.current.run(() => Promise.reject(new Unreached())));
  expect(told).toEqual(['Please try again later', 'Full', 'Failed to connect to server']);
  // Once for each of the three failures; neither the dropped run nor the agreed one reloads.
  expect(renewClan).toHaveBeenCalledTimes(3);
});
