import { useEffect } from 'react';
import { closeTop } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';

/** Lets the back press close a screen whose opener has left that to it. */
export function useWayOut(navigator?: Navigator) {
  useEffect(() => {
    const subscription = navigator?.listen(({ type }) => {
      if (type === 'backPress') closeTop();
    });
    return () => subscription?.remove();
  }, [navigator]);
}
