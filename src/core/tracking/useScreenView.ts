import { useEffect } from 'react';
import { GoogleAnalyticsManager } from './GoogleAnalyticsManager';

/** Reports one view of the screen when it is first shown. */
export function useScreenView(screen: string) {
  useEffect(() => GoogleAnalyticsManager.sharedInstance().trackScreenView(screen), [screen]);
}
