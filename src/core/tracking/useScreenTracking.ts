import { useEffect, useState } from 'react';
import { EventTracker } from './EventTracker';
import { type Described, screenContext } from './screenContext';
import type { TrackedScreen } from './TrackedScreen';

function startTracking(screen: TrackedScreen, props: Described) {
  const tracker = new EventTracker(screenContext(screen, props));
  const isDialog = screen === 'Dialog';
  return {
    appear: isDialog ? tracker.dialogAppear : tracker.screenAppear,
    disappear: isDialog ? tracker.dialogDisappear : tracker.screenDisappear,
    reports: {
      buttonClickEvent: tracker.buttonOnClick,
      bannerEvent: tracker.bannerEvent,
      switchTabEvent: tracker.switchTab,
      switchOnlineTabEvent: tracker.switchOnlineTab,
      groupMatchEvent: tracker.groupMatch,
      introPageEvent: tracker.introPage,
      spotlightEvent: tracker.spotlightEvent,
      navigatorScreenAppear: tracker.screenAppear,
      navigatorScreenDisappear: tracker.screenDisappear,
    },
  };
}

/** What a tracked component reports through. The functions stay the same while it is shown. */
export type ScreenTracking = ReturnType<typeof startTracking>['reports'];

/**
 * Reports that the component has appeared, and later that it has gone. Every event says where it happened,
 * as the properties had it when the component was made.
 */
export function useScreenTracking(screen: TrackedScreen, props: Described = {}): ScreenTracking {
  const [{ appear, disappear, reports }] = useState(() => startTracking(screen, props));
  useEffect(() => {
    appear();
    return disappear;
  }, [appear, disappear]);
  return reports;
}
