import { CodePushUpdater } from '@/core/CodePushUpdater';
import { session } from '@/core/session/state';
import { appVersion } from '@/platform/device';
import { os } from '@/platform/os';

/** Administrators with the version under test are offered its newest scripts. */
export async function tryNewScripts(): Promise<void> {
  if (session.user?.isAdmin && session.config?.code_push_dev_key?.[os] === appVersion())
    await CodePushUpdater.updateApp(true);
}
