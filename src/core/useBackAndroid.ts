import { useBackHandler } from './useBackHandler';

/** Gives the back key of Android to a screen while it is in view. Without a handler the key closes the screen as usual. */
export function useBackAndroid(onBack?: () => void) {
  useBackHandler(() => {
    try {
      onBack?.();
    } catch {
      // A handler that fails must not let the key close the screen, or the app, after all.
    }
    return Boolean(onBack);
  });
}
