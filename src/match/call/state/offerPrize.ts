/*
 * Puts a prize on show in a dialog and redeems it through the API when the member takes it. If the
 * request fails, an alert offers another try or a way out, and `done` runs after either a success
 * or the way out.
 */
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { reasonOf } from '@/core/reasonOf';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { openDialog } from '@/ui/dialogs/catalog/openDialog';

/**
 * Also a key of `prizes`, and the one prize after which the coin balance is fetched anew.
 */
const COINS = 'coin50';

/** The prizes of recorded partners, with their texts. */
const prizes: Readonly<Record<string, readonly [title: MessageKey, message: MessageKey]>> = {
  [COINS]: ['fakeMatchView_cnyCampaignReward1', 'fakeMatchView_cnyCampaignRewardDesc1'],
  b1: ['fakeMatchView_cnyCampaignReward2', 'fakeMatchView_cnyCampaignRewardDesc2'],
  b2: ['fakeMatchView_cnyCampaignReward3', 'fakeMatchView_cnyCampaignRewardDesc2'],
  b3: ['fakeMatchView_cnyCampaignReward4', 'fakeMatchView_cnyCampaignRewardDesc2'],
};

/** A prize waits until it is collected, or declined. `done` runs then. */
export function offerPrize(prize: string, done: () => void, navigator: Navigator): void {
  // A key that is not in the table opens no dialog, and `done` does not run.
  const [title, message] = prizes[prize] ?? [];
  if (!title || !message) return;

  async function collect() {
    try {
      await ApiClient.sharedInstance().redeemCnyPrize({ prize });
    } catch (error) {
      // `Strings.get` starts `collect` again, so repeated failures bring this alert back until the
      // member leaves.
      alert(reasonOf(error), undefined, [
        { text: Strings.leave, style: 'cancel', onPress: done },
        { text: Strings.get, onPress: () => void collect() },
      ]);
      return;
    }
    if (prize === COINS) quietly(refreshUserCoin);
    done();
  }
  openDialog(navigator, {
    title: Strings[title],
    message: Strings[message],
    actions: [{ text: Strings.get, onPress: () => void collect() }],
  });
}
