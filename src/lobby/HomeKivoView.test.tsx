/*
 * Takes one member through the whole view: the automatic account fails, the form refuses or passes
 * on ids until one is accepted, and the viewing time is counted until the view is unmounted. The
 * API client is spied on, so its recorded calls show what was really asked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import HomeKivoView from './HomeKivoView';

jest.mock('@/platform/os', () => ({ isAndroid: false, isIOS: true, os: 'ios' }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const client = ApiClient.sharedInstance();
const register = jest.spyOn(client, 'registerKivo');
/**
 * Every report fails, which must not disturb the view.
 */
const track = jest.spyOn(client, 'trackKivo').mockRejectedValue(new Error('offline'));

it('lets members choose an id where none could be made for them, and reports how long they watch', async () => {
  jest.useFakeTimers();
  await loadStrings('en');
  session.user = Object.assign(new User(), { id: 5, tumoEnabled: true });
  register.mockRejectedValueOnce(new Error('offline'));
  const { KivoLiveManager } = await import('./KivoLiveManager');
  // Without a token the manager tries to register and fails. That is settled before the render, so
  // the view opens with the form.
  await KivoLiveManager.shareInstance().start();
  const { unmount } = render(
    <HomeKivoView navigator={{ setStyle() {} } as unknown as Navigator} />,
  );
  const submit = async (openId: string) => {
    fireEvent.change(screen.getByRole('textbox'), { target: { value: openId } });
    fireEvent.click(screen.getByRole('button', { name: 'Submit' }));
    // The second click checks that an impatient member causes one request only; each id appears
    // once in the calls below.
    fireEvent.click(screen.getByRole('button', { name: 'Submit' }));
    await act(async () => {});
    return screen.queryByRole('alert')?.textContent;
  };
  register.mockClear();
  expect(await submit('')).toMatch(/lowercase/);
  expect(await submit('Me me')).toMatch(/lowercase/);
  register.mockRejectedValueOnce(new ServerError({ message: 'This ID is taken.' }));
  expect(await submit('me')).toBe('This ID is taken.');
  register.mockResolvedValue({ tumo_access_token: 'mine' });
  await submit('me_2.0-a');
  expect(register.mock.calls).toEqual([[{ open_id: 'me' }], [{ open_id: 'me_2.0-a' }]]);
  expect(screen.getByText('Kivo')).toBeTruthy();

  // 150 seconds hold two full minutes, and the last 30 seconds go unreported. With the 0 sent at
  // opening that makes 0, 60, 60; the time after unmounting adds nothing.
  act(() => jest.advanceTimersByTime(150_000));
  unmount();
  jest.advanceTimersByTime(150_000);
  expect(track.mock.calls.map(([{ duration }]) => duration)).toEqual([0, 60, 60]);
  jest.useRealTimers();
});
