import { useRef } from 'react';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { FlyerMode } from '@/core/tracking/TrackingEvents';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { useAppReturn } from '../../state/useAppReturn';
import { findOwnPlace } from './matchPlaces';

/** The conditions for changing the place. Each press is reported first. */
export function useMoveGates(navigator: Navigator) {
  // Until a refusal the place counts as available: looking for it may take a while.
  const isRefused = useRef(false);
  useAppReturn(async () => {
    isRefused.current = !(await findOwnPlace());
  });

  /** Requires the phone's place. */
  const inReach = (event: string, go: () => void) => () => {
    EventTracker.trackEvent(event);
    if (!isRefused.current) return go();
    EventTracker.trackEvent(FlyerMode.PromptPermissionDialog);
    PresetDialogs.locationDialog(navigator, undefined, 'changeLocation');
  };

  /** Requires the plan for matches at other places. */
  const withPlan = (event: string, go: () => void) =>
    inReach(event, () => {
      const { is_match_premium, is_star_premium } = session.user?.membership ?? {};
      if (is_match_premium) return go();
      EventTracker.trackEvent(FlyerMode.ShowPurchaseView);
      void new PurchaseController(navigator).showIntro(
        is_star_premium ? 'premium' : 'match_premium',
        {
          introBtnEvent: { btnName: 'settings_location_buy', btnFeature: 'location' },
          initIntroIndex: 'MoveLocation',
        },
      );
    });

  return { inReach, withPlan };
}
