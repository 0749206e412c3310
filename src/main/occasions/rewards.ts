/*
 * Tells members of gifts that come from outside the daily round: one for Japan, cans for a game,
 * and a membership through a phone line. For the last two, the first function given to `givenOnce`
 * settles the gift with the service and updates the session, and the second shows a dialog from
 * its result. When the first yields undefined there is nothing to tell.
 */
import { ApiClient } from '@/api/ApiClient';
import { shouldShowJPRewardDialog } from '@/core/config/offers';
import { givenOnce } from '@/core/mainScreen/givenOnce';
import { changeTab, selectedTab } from '@/core/mainScreen/mainTabs';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { isInTW } from '@/core/session/languages';
import { changeUser, updateUserCoin } from '@/core/session/member';
import { session } from '@/core/session/state';
import { openGamePanel } from '@/games/openGamePanel';
import { catalog } from '@/ui/dialogs/catalog/catalog';

const client = ApiClient.sharedInstance();

/** Tells members in Japan once a day of their gift. */
export const tellJapaneseReward: Occasion = async ({ navigator }) => {
  if (!(await shouldShowJPRewardDialog())) return false;
  (await catalog()).jpCoinRewardDialog(navigator, () => {
    // On the `angel` tab already, the callback ends here, and the time of the coupon hint is not
    // set either.
    if (selectedTab() === 'angel') return;
    session.user?.setShowAngelCouponHintTimestamp();
    if (session.user?.gender) changeTab('angel');
  });
  return true;
};

/** Tells of cans to try a game with. */
export const tellGameReward = givenOnce(
  async () => {
    const { enabled, coin, ...offer } = await client.checkGameHint();
    // A `coin` of 0 is treated like a missing one: no gift, and the balance stays untouched.
    if (!enabled || !coin) return undefined;
    // `coin` is the new balance; the amount named in the dialog is the separate `reward`.
    updateUserCoin(coin);
    return offer;
  },
  async ({ reward = 0, ...game }, { navigator }) => {
    const showGame = () => openGamePanel(game);
    (await catalog()).gameHint({ navigator, showGame, reward });
  },
);

const PASS = { id: 2, is_premium: true };

/** Subscribers of a partner's phone line get the membership for free. */
export const bindTelecomPass = givenOnce(
  async () => {
    // Checked before any request, so members elsewhere and those already bound cost the service
    // nothing.
    if (!isInTW() || session.user?.isVardoPass) return undefined;
    const pass = await client.checkVardoPass();
    // Finding a pass is not enough: unless the binding succeeds as well, the session keeps its old
    // membership and no dialog comes.
    if (!pass || !(await client.bindVardoPass(pass)).success) return undefined;
    // Changes the session at once, so the membership applies without a new record and the check
    // above stops a second binding.
    changeUser({ isVardoPass: true, membership: PASS });
    // Not awaited, so the dialog does not depend on the new balance.
    quietly(refreshUserCoin);
    return pass;
  },
  async (_, { navigator }) => (await catalog()).vardoPassBindSuccess(navigator),
);
