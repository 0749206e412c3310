/*
 * Asks the service whether the running version must be replaced, and if so lays an alert over the
 * main screen whose button leads to the store. The boolean tells the caller whether a dialog was
 * shown.
 */
import { ApiClient } from '@/api/ApiClient';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { openStorePage } from '@/core/otherApps';
import { Strings } from '@/i18n/Strings';
import { appVersion } from '@/platform/device';
import { openUrl } from '@/platform/links';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** Sends members with a version that is no longer served to the store. */
export const demandUpdate: Occasion = async ({ navigator }) => {
  const { update, updateUrl, next = '' } = await ApiClient.sharedInstance().appUpdate();
  if (!update) return false;
  const dialogs = await catalog();
  // The service and the dialogs' code have both been waited for by now, and the member may have
  // begun something else meanwhile, so this check stands directly before the alert.
  if (!isMemberFree()) return false;
  dialogs.alert(
    Strings.versionOutdated,
    Strings.formatString(Strings.versionOutdatedDesc, appVersion(), next),
    { text: Strings.goUpdate, onPress: () => (updateUrl ? openUrl(updateUrl) : openStorePage()) },
    navigator,
  );
  return true;
};
