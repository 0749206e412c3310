import { useScreenEvent } from '@/core/useScreenEvent';
import { closeTop } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';

/** Lets the back key close a screen that would have to do so itself. */
export const useWayOut = (navigator?: Navigator) =>
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'backPress') closeTop();
  });
