import { ApiClient } from '@/api/ApiClient';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { appState, onAppState } from '@/platform/appState';

const PING_MS = 5_000;

function ping() {
  if (session.user?.enableNewOnlineStatus && appState() !== 'background')
    quietly(() => ApiClient.sharedInstance().onlinePing());
}

/** Shows the member online while the app is in view. The others are seen through the realtime database. */
export function stayOnline(screen: MainScreen): void {
  ping();
  screen.every(PING_MS, ping);
  screen.keep(onAppState((state) => state === 'active' && ping()));
}
