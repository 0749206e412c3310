import { useScreenEvent } from '@/core/useScreenEvent';
import { closeTop } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';

/** Lets the back press close a screen whose opener has left that to it. */
export const useWayOut = (navigator?: Navigator) =>
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'backPress') closeTop();
  });
