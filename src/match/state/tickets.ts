import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { updateUserCoin } from '@/core/session/member';
import { session } from '@/core/session/state';
import { announce } from './matchSteps';

/** Shorter talks are free if the partner ended them. */
const FREE_SECONDS = 10;

/** Updates the number of filter tickets, after one was earned or used. */
export const countFilterTickets = () =>
  quietly(async () => {
    const { gender_ticket = 0 } = await ApiClient.sharedInstance().reloadGenderAgeFilterTicket();
    session.user?.updateGenderTicket(gender_ticket);
  });

export const tickets = {
  /** Uses up a ticket when a match call has ended. */
  async updateMatchTicket(hasHungUp: boolean, talkSeconds = 0): Promise<void> {
    const me = session.user;
    if (!me?.enableMatchTicket || me.membership?.is_match_premium || me.hasInfiniteMatchCall())
      return;
    if (!hasHungUp && talkSeconds <= FREE_SECONDS) return;
    const reply = await ApiClient.sharedInstance()
      .redeemMatchTicket()
      .catch(() => undefined);
    if (reply?.success) me.uploadMatchTicket(reply.match_ticket ?? 0);
  },

  /** Fetches today's free matches. */
  reloadDailyLimit(): void {
    if (!session.user?.enableDailyLimit) return;
    quietly(async () => {
      const { coin, reloaded } = await ApiClient.sharedInstance().reloadDailyLimit();
      if (coin !== undefined) updateUserCoin(coin);
      if (reloaded) announce('onCoinLoadedSuccess');
    });
  },
};
