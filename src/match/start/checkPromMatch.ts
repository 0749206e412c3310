/*
 * Asks the server for the member's prom partner and opens a dialog about one not told before,
 * whose second button leads to the message tab.
 */
import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { changeTab } from '@/core/mainScreen/mainTabs';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { storage } from '@/platform/storage';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** Tells once of each partner that the prom event has found. */
export async function checkPromMatch({ navigator }: MainScreen): Promise<void> {
  if (!session.user?.promEnroll) return;
  const known = await storage.get(Constants.PROM_MATE_ID_KEY);
  const { mate_id } = await ApiClient.sharedInstance().checkPromMatch();
  // The id is compared in the text form in which it is stored: 42 matches '42'.
  if (!mate_id || String(mate_id) === known) return;
  // Stored before the dialog is loaded, so a check that starts meanwhile already finds the id.
  await storage.set(Constants.PROM_MATE_ID_KEY, String(mate_id));
  (await catalog()).promMatch(
    [
      { text: Strings.promMatchDialog_cancel },
      { text: Strings.promMatchDialog_cta, onPress: () => changeTab('message') },
    ],
    navigator,
  );
}
