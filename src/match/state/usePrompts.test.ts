/*
 * Announces match steps to the mounted hook and counts how often a dialog is opened and closed.
 */
import { act, renderHook } from '@testing-library/react';
import type { Navigator } from '@/platform/navigator/types';
import { announce } from './matchSteps';
import { usePrompts } from './usePrompts';

const question = { image_type: 'radar', title: 'Nobody fits', action: 'join', text: 'Anybody' };

it.each(['onMatchSuccess', 'onMatchStopped'] as const)(
  'takes back a question about the search with %s',
  async (end) => {
    jest.useFakeTimers();
    const close = jest.fn();
    const showLightBox = jest.fn(() => close);
    const navigator = { dismissLightBox() {}, showLightBox } as unknown as Navigator;
    const { unmount } = renderHook(() => usePrompts(navigator));
    const ask = () =>
      act(async () => {
        announce('onShowRadarDialog', question);
        // The dialog opens after an awaited catalog, so pending promises must run before anything
        // is counted.
        await jest.advanceTimersByTimeAsync(1_000);
      });
    await ask();
    // Dropped, because the first question is still open.
    await ask();
    expect(showLightBox).toHaveBeenCalledTimes(1);
    act(() => announce(end));
    expect(close).toHaveBeenCalledTimes(1);
    // The end of the search has to free the slot as well as close the dialog, or this question
    // would be lost.
    await ask();
    expect(showLightBox).toHaveBeenCalledTimes(2);
    unmount();
  },
);
