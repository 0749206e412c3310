/*
 * Makes one tracker from the GA_ID setting when the module loads, and hands every caller the same
 * manager.
 */
import { googleAnalytics } from '@/platform/trackers';
import { settings } from '../settings';

const tracker = googleAnalytics(settings.GA_ID);

const manager = {
  tracker,
  setUserId: tracker.setUser,
  trackScreenView: tracker.trackScreenView,
};

export const GoogleAnalyticsManager = { sharedInstance: () => manager };
