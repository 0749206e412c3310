/*
 * Leads the hook through a refused and then an accepted save. The mocked `save` leaves its two
 * outcomes in `answer`, so the test decides when the promise settles and can look at the state in
 * between.
 */
import { act, renderHook } from '@testing-library/react';
import { Alerts } from './dialogs/Alerts';
import { useOptimistic } from './useOptimistic';

it('shows a change at once, drops presses meanwhile, and goes back with a word when it is refused', async () => {
  const tell = jest.spyOn(Alerts, 'failure').mockImplementation(() => {});
  let answer = { accept: () => {}, refuse: () => {} };
  let stored = 'off';
  const save = jest.fn(
    (next: string) =>
      new Promise<void>((resolve, reject) => {
        const accept = () => {
          // Stored before the promise resolves, since the hook shows `stored` again as soon as the
          // pending value is dropped.
          stored = next;
          resolve();
        };
        answer = { accept, refuse: () => reject(new Error()) };
      }),
  );
  const { result, rerender } = renderHook(() => useOptimistic(stored, save));
  let accepted: Promise<boolean> | undefined;
  const press = (next: string) =>
    act(async () => {
      // Kept, not awaited: it settles only once `answer` has been used, so waiting here would
      // hang.
      accepted = result.current.change(next);
    });

  await press('on');
  expect(result.current).toMatchObject({ shown: 'on', isSaving: true });
  expect(await result.current.change('off')).toBe(false);
  expect(save).toHaveBeenCalledTimes(1);
  await act(async () => answer.refuse());
  expect(await accepted).toBe(false);
  expect(result.current).toMatchObject({ shown: 'off', isSaving: false });
  expect(tell).toHaveBeenCalledTimes(1);

  await press('on');
  await act(async () => answer.accept());
  rerender();
  expect(await accepted).toBe(true);
  expect(result.current.shown).toBe('on');
});
