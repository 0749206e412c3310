import { ApiClient } from '@/api/ApiClient';
import { CodePushUpdater } from '@/core/CodePushUpdater';
import { openStorePage } from '@/core/otherApps';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { appVersion } from '@/platform/device';
import { openUrl } from '@/platform/links';
import type { Navigator } from '@/platform/navigator/types';
import { os } from '@/platform/os';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** Sends members of a version that the service no longer serves to the store. */
export async function checkAppUpdate(navigator: Navigator): Promise<void> {
  const { update, updateUrl, next = '' } = await ApiClient.sharedInstance().appUpdate();
  if (!update) return;
  (await catalog()).alert(
    Strings.versionOutdated,
    Strings.formatString(Strings.versionOutdatedDesc, appVersion(), next),
    { text: Strings.goUpdate, onPress: () => (updateUrl ? openUrl(updateUrl) : openStorePage()) },
    navigator,
  );
}

/** Administrators with the version under test are offered its newest scripts. */
export async function checkCodePush(): Promise<void> {
  if (session.user?.isAdmin && session.config?.code_push_dev_key?.[os] === appVersion())
    await CodePushUpdater.updateApp(true);
}
