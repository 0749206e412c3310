/*
 * Drives the hook with hand-made navigator events to see when the check runs and that unmounting
 * removes the listener.
 */
import { renderHook } from '@testing-library/react';
import type { Navigator, NavigatorEvent } from '@/platform/navigator/types';
import { useAppReturn } from './useAppReturn';

it('checks at once, and again when the screen above has gone', () => {
  let tell: (event: NavigatorEvent) => void = () => {};
  const remove = jest.fn();
  const navigator = {
    listen(listener: typeof tell) {
      tell = listener;
      return { remove };
    },
  } as unknown as Navigator;
  const check = jest.fn();
  const { unmount } = renderHook(() => useAppReturn(check, navigator));
  // The screen's own first appearance must not count as a return, since nothing has covered it and
  // mounting already ran the check.
  tell({ type: 'didAppear' });
  expect(check).toHaveBeenCalledTimes(1);
  tell({ type: 'willDisappear' });
  tell({ type: 'didDisappear' });
  tell({ type: 'didAppear' });
  expect(check).toHaveBeenCalledTimes(2);
  unmount();
  expect(remove).toHaveBeenCalled();
});
