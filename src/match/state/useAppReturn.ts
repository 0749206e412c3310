import { useEffect, useEffectEvent } from 'react';
import { onAppState } from '@/platform/appState';

/** Runs the check now and whenever the member comes back to the app. */
export function useAppReturn(check: () => void): void {
  const run = useEffectEvent(check);
  useEffect(() => {
    run();
    const subscription = onAppState((state) => state === 'active' && run());
    return () => subscription.remove();
  }, []);
}
