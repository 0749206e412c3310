/*
 * Looks for a new prom partner and shows the dialog about them, returning true only when it was
 * shown. The storage key is the one checkPromMatch uses, so a partner told by one is known to the
 * other.
 */
import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import { changeTab } from '@/core/mainScreen/mainTabs';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { storage } from '@/platform/storage';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** Announces each partner from the prom event once. */
export const tellPromMatch: Occasion = async ({ navigator }) => {
  if (!session.user?.promEnroll) return false;
  const known = await storage.get(Constants.PROM_MATE_ID_KEY);
  const { mate_id } = await ApiClient.sharedInstance().checkPromMatch();
  if (!mate_id || String(mate_id) === known) return false;
  const dialogs = await catalog();
  // Asked after the waits above, since the member may have become busy. The id isn't stored then,
  // so a later run can still tell.
  if (!isMemberFree()) return false;
  dialogs.promMatch(
    [
      { text: Strings.promMatchDialog_cancel },
      { text: Strings.promMatchDialog_cta, onPress: () => changeTab('message') },
    ],
    navigator,
  );
  await storage.set(Constants.PROM_MATE_ID_KEY, String(mate_id));
  return true;
};
