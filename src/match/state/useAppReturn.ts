import { useEffect, useEffectEvent } from 'react';
import { removeAll } from '@/core/EventBus';
import { onAppState } from '@/platform/appState';
import type { Navigator } from '@/platform/navigator/types';

/**
 * Runs the check now and whenever the member comes back to the app; with the screen's navigator also when they come
 * back from a screen above it.
 */
export function useAppReturn(check: () => void, navigator?: Navigator): void {
  const run = useEffectEvent(check);
  useEffect(() => {
    run();
    let isCovered = false;
    const subscriptions = [onAppState((state) => state === 'active' && run())];
    const fromAbove = navigator?.listen(({ type }) => {
      if (type === 'didAppear' && isCovered) run();
      if (type === 'didAppear' || type === 'willDisappear') isCovered = type === 'willDisappear';
    });
    if (fromAbove) subscriptions.push(fromAbove);
    return () => removeAll(subscriptions);
  }, [navigator]);
}
