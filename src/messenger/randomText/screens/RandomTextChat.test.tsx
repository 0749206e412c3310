/*
 * Checks the waiting screen and the screen after the time is up, using the real event bus but
 * mocked socket and API calls. Screens open through `push` on a bare navigator object, so the
 * number of its calls tells how many were opened.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { SocketManager2 } from '../state/SocketManager2';
import RandomTextChatTimesUpView from './RandomTextChatTimesUpView';
import RandomTextChatWaitingView from './RandomTextChatWaitingView';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));

const push = jest.fn();
const navigator = {
  push,
  popToRoot: jest.fn(),
  listen: () => ({ remove() {} }),
} as unknown as Navigator;
/**
 * The screens get this same instance, so spies set on it see their calls.
 */
const socket = SocketManager2.sharedInstance();

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.useFakeTimers();
  // `push` is shared by all tests here; without this its counts would add up.
  push.mockClear();
  session.user = Object.assign(new User(), { id: 1 });
});
afterEach(() => jest.useRealTimers());

it('waits on after a lost connection, until the first stranger comes', () => {
  jest.spyOn(socket, 'isConnected').mockReturnValue(true);
  const join = jest.spyOn(socket, 'randomTextChatJoinPoolEvent').mockReturnValue(undefined);
  render(<RandomTextChatWaitingView navigator={navigator} />);
  act(() => EventBus.emit('SocketManager2State', 'disconnect'));
  act(() => EventBus.emit('SocketManager2State', 'connect'));
  // One join on mounting and one on reconnecting, each with the id of the session's user. The
  // disconnect alone joins nothing.
  expect(join.mock.calls).toEqual([[1], [1]]);
  const match = { roomId: 7, endTime: 0, matchedUserId: 2, matchedUser: {} };
  act(() => EventBus.emit('matched', match));
  // The first match has removed the listeners, so neither this one nor the reconnect below has any
  // effect.
  act(() => EventBus.emit('matched', match));
  act(() => EventBus.emit('SocketManager2State', 'connect'));
  expect(push).toHaveBeenCalledTimes(1);
  expect(join).toHaveBeenCalledTimes(2);
});

it.each([
  ['lets the thanks be read', false, 2900, 0],
  ['goes on', false, 3000, 1],
  ['opens nothing for whoever has closed the screen', true, 9000, 0],
])('after a heart %s', async (_, closes, ms, opened) => {
  // The promise's executor runs at once, so `answer` is ready before the heart is pressed, and the
  // test decides when the reply arrives.
  let answer = () => {};
  jest
    .spyOn(ApiClient.sharedInstance(), 'sendRandomTextChatDecide')
    .mockReturnValue(new Promise((resolve) => (answer = () => resolve({}))));
  render(
    <RandomTextChatTimesUpView navigator={navigator} roomId={7} matchedUser={{ name: 'Ann' }} />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Send ❤️' }));
  // Closes while the request is still pending. Two buttons are called "Close": the first is in the
  // bar, the second declines the stranger.
  if (closes) fireEvent.click(screen.getAllByRole('button', { name: 'Close' })[0] as Element);
  await act(async () => answer());
  await act(() => jest.advanceTimersByTimeAsync(ms));
  expect(push).toHaveBeenCalledTimes(opened);
});
