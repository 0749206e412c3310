import { createStore } from '@/core/createStore';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { useSelectedTab } from '@/core/mainScreen/mainTabs';

const online = createStore(false);

/** These pages show who is here now. */
const livePages = ['star', 'forum', 'match'];

export function followDatabase(screen: MainScreen): void {
  online.set(false);
  screen.listen('FireBaseOnline', online.set);
}

/** Whether the open page waits for the realtime database. */
export function useIsConnecting(): boolean {
  const isOnline = online.use();
  const tab = useSelectedTab();
  return !isOnline && livePages.includes(tab);
}
