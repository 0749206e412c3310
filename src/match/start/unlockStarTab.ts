/*
 * Shows the star tab's introduction once the star mission is completed, and returns whether it
 * did.
 */
import { changeTab } from '@/core/mainScreen/mainTabs';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** The member's first long talk unlocks the star tab. */
export const unlockStarTab: Occasion = async ({ navigator }) => {
  if (!session.user?.isStarMissionCompleted()) return false;
  EventTracker.trackEvent('unlock_star_mission:success');
  (await catalog()).starIntro(() => {
    // Runs from the introduction's callback. The tab is unlocked first, so that `changeTab` has it
    // to go to.
    UserTabs.unlockStarTab();
    changeTab('star');
  }, navigator);
  return true;
};
