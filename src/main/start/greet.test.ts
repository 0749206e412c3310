import { MainScreen } from '@/core/mainScreen/MainScreen';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { session } from '@/core/session/state';
import { onAppState, type PhoneState } from '@/platform/appState';
import type { Navigator } from '@/platform/navigator/types';
import { occasions } from '../occasions';
import { greet } from './greet';

jest.mock('../occasions', () => ({ occasions: [] }));
jest.mock('@/platform/appState', () => ({ appState: () => 'active', onAppState: jest.fn() }));

it('tells one thing each time that a member comes in, and nothing during a call', async () => {
  jest.useFakeTimers();
  let change: (state: PhoneState) => void = () => {};
  jest.mocked(onAppState).mockImplementation((listener) => {
    change = listener;
    return { remove: () => {} };
  });
  const told: string[] = [];
  const waiting = new Set(['reward', 'survey']);
  const tell =
    (what: string): Occasion =>
    async () => {
      if (!waiting.delete(what)) return false;
      told.push(what);
      return true;
    };
  (occasions as Occasion[]).push(
    () => Promise.reject(new Error('offline')),
    tell('reward'),
    tell('survey'),
  );
  greet(new MainScreen({} as Navigator));
  const after = async (...states: PhoneState[]) => {
    for (const state of states) change(state);
    await jest.advanceTimersByTimeAsync(2_000);
    return told.splice(0);
  };
  expect(await after()).toEqual(['reward']);
  expect(await after('inactive', 'active')).toEqual([]);
  session.callState = session.CallState.Calling;
  expect(await after('background', 'active')).toEqual([]);
  session.callState = session.CallState.None;
  expect(await after('background', 'active')).toEqual(['survey']);
  jest.useRealTimers();
});
