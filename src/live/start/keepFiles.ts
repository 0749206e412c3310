import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { waitForFirebaseReady } from '@/core/session/readiness';
import { keepsFiles } from '@/platform/files';

const CALM_MS = 5_000;

async function prepare(): Promise<void> {
  await waitForFirebaseReady();
  await (await import('../files/prepareFiles')).prepareFiles();
}

/**
 * Loads the files of live rooms before the first visit, but after the current screen's own. Where files don't outlast
 * the app, they load when needed.
 */
export function keepFiles(screen: MainScreen): void {
  if (!keepsFiles) return;
  const begin = () => void screen.after(CALM_MS, () => quietly(prepare));
  screen.listen('FireBaseOnline', (isOnline) => isOnline && begin());
  screen.listen('ForceUpdateStarList', begin);
}
