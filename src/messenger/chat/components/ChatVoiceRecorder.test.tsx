/*
 * Checks which phone states end a recording. The mocks catch the listener that the component
 * registers, so the test can play the phone, and count how often the recording is dropped.
 */
import { render } from '@testing-library/react';
import type { PhoneState } from '@/platform/appState';
import { Action } from '../state/recording';
import { ChatVoiceRecorder } from './ChatVoiceRecorder';

let mockTurn: (state: PhoneState) => void;
jest.mock('@/platform/appState', () => ({
  onAppState(listener: typeof mockTurn) {
    mockTurn = listener;
    return { remove() {} };
  },
}));
const mockDrop = jest.fn();
jest.mock('@/platform/recording', () => ({ startRecording: async () => ({ drop: mockDrop }) }));

it('records on while the phone lays something over the app, and gives up when the member leaves', async () => {
  const end = jest.fn();
  render(<ChatVoiceRecorder action={Action.Idle} onRecordFinished={end} />);
  mockTurn('inactive');
  mockTurn('active');
  expect(end).not.toHaveBeenCalled();
  mockTurn('background');
  // Dropping waits for the promise of the microphone, so it happens a microtask later.
  await Promise.resolve();
  // One call of `end` without arguments, and one drop.
  expect([end.mock.calls, mockDrop.mock.calls.length]).toEqual([[[]], 1]);
});
