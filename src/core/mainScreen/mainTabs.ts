import { Constants } from '../Constants';
import { createStore } from '../createStore';
import { EventBus } from '../EventBus';
import { setAsyncStorageItem } from '../keep';
import { mainTracker } from './mainTracker';
import { UserTabs } from './UserTabs';

declare module '../EventBus' {
  interface Events {
    /** The member has chosen a main tab, perhaps the one that was open already. */
    MainTabChanged: { from: string; to: string };
  }
}

const tab = createStore('');

/** The id of the open main tab. */
export const selectedTab = tab.get;
export const useSelectedTab = tab.use;

/** A tab is stored, and handed over at the start, by its place among the member's tabs. */
export function tabAt(place: number): string {
  const ids = UserTabs.getUserTabsIds();
  return ids[UserTabs.determineTabIndex(ids[place])] ?? '';
}

/** Opens the main screen's first tab. */
export const startWithTab = (place: number) => tab.set(tabAt(place));

/** Opens a main tab from wherever the member is. A tab that the member lacks leads to the first. */
export function changeTab(id: string): void {
  const place = UserTabs.determineTabIndex(id);
  const from = tab.get();
  const to = tabAt(place);
  tab.set(to);
  mainTracker.switchTab(from, to);
  setAsyncStorageItem(Constants.SEGMENT_KEY, String(place));
  EventBus.emit('MainTabChanged', { from, to });
}
