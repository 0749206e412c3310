/*
 * Loads the match code, ties a MatchManager to the main screen's life and sets up the listeners,
 * then connects to the server.
 */
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import { connectMatchServer } from './connectMatchServer';
import { followMatches } from './followMatches';
import { tellNewFriends } from './tellNewFriends';

/** Prepares the search for partners. All listeners are ready before the server is connected. */
export async function findPartners(screen: MainScreen): Promise<void> {
  const { MatchManager } = await untilLoaded(() => import('../MatchManager'));
  // The screen may have closed during the load, and a manager created now would serve nobody.
  if (!screen.isOpen) return;
  const manager = MatchManager.shareInstance();
  manager.create();
  screen.keep({ remove: manager.destroy });
  screen.listen('MainTabChanged', manager.sendTabChangedEvent);
  followMatches(screen, manager);
  tellNewFriends(screen);
  await connectMatchServer();
}
