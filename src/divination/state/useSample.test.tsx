/*
 * Runs `useRun` and `useSample` together against a mocked recorder and permission, with fake
 * timers in place of real waiting. `atTheMicrophone` brings a game to the point where a press
 * counts, and its `hold` presses, lets time pass and releases.
 */
import { act, renderHook } from '@testing-library/react';
import { NativeBridge } from '@/core/NativeBridge';
import { navigatorOf } from '@/platform/navigator/navigator';
import { startRecording } from '@/platform/recording';
import { cats } from '../content/cats';
import { useRun } from './useRun';
import { useSample } from './useSample';

jest.mock('@/platform/recording', () => ({ startRecording: jest.fn() }));
const recording = { level: () => 0, keep: jest.fn(async () => 'blob:meow'), drop: jest.fn() };
const permission = jest.spyOn(NativeBridge, 'recordAndStoragePermisions');
const tooShort = jest.fn();
const effects = { report() {}, read() {}, tooShort };

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  permission.mockResolvedValue(true);
  jest.mocked(startRecording).mockResolvedValue(recording);
});

async function atTheMicrophone() {
  const { result } = renderHook(() => {
    // With a single choice, one 'choose' is enough to reach Record_View; before that a press would
    // set no `heldAt`.
    const game = useRun({ ...cats.rules, choices: 1 }, effects);
    return { ...game, ...useSample(game, navigatorOf(1, 1)) };
  });
  act(() => {
    result.current.happen('start');
    result.current.happen('choose', 1);
  });
  return {
    result,
    hold: async (ms: number) => {
      // `void` lets go of the promise of `press`, so the hold goes on even while the permission is
      // unanswered.
      await act(async () => void result.current.press());
      await act(() => jest.advanceTimersByTimeAsync(ms));
      await act(async () => result.current.release());
    },
  };
}

it('keeps a voice that was long enough, and drops one that was not', async () => {
  const { result, hold } = await atTheMicrophone();
  // 3000 ms is exactly the limit and still too short, so `release` cancels the take; 3001 ms
  // passes and the take is kept.
  await hold(3000);
  expect(tooShort).toHaveBeenCalledTimes(1);
  expect(recording.drop).toHaveBeenCalledTimes(1);
  expect(result.current.run.scenario).toBe('Record_View');
  await hold(3001);
  expect(result.current.run.scenario).toBe('Loading_View');
  expect(result.current.voice).toMatchObject({ asset: { url: 'blob:meow' } });
});

it('records nothing when the member has let go to answer the question for the microphone', async () => {
  let answer = (_: boolean) => {};
  // This one request stays open until the test answers it; later requests get the usual true.
  permission.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const { hold } = await atTheMicrophone();
  await hold(4000);
  // The release has already cleared `heldAt`, so `press` finds it changed after the answer and
  // returns before the take starts.
  await act(async () => answer(true));
  expect(startRecording).not.toHaveBeenCalled();
  // The abandoned press must not block the next one, which records as usual.
  await hold(4000);
  expect(startRecording).toHaveBeenCalledTimes(1);
});
