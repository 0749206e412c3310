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
 * Has the files of live rooms on the device before somebody enters one, but not before what they look at now. Where files
 * are forgotten with the app, they come when they are needed.
 */
export function keepFiles(screen: MainScreen): void {
  if (!keepsFiles) return;
  const begin = () => void screen.after(CALM_MS, () => quietly(prepare));
  screen.listen('FireBaseOnline', (isOnline) => isOnline && begin());
  screen.listen('ForceUpdateStarList', begin);
}
