import type { MainScreen } from '../MainScreen';
import { connectMatchServer } from './connections';
import { followMatches } from './followMatches';

/** Looks for partners when the member asks for one. Whoever decides about them listens before the server speaks. */
export async function findPartners(screen: MainScreen): Promise<void> {
  const { MatchManager } = await import('@/match/MatchManager');
  const manager = MatchManager.shareInstance();
  manager.create();
  screen.keep({ remove: manager.destroy });
  screen.listen('MainTabChanged', manager.sendTabChangedEvent);
  followMatches(screen, manager);
  await connectMatchServer();
}
