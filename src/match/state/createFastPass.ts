import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import type { PlaceInLine } from './createLine';

const ask = (title: string, message: string, text: string, onPress: () => void) =>
  alert(title, message, [
    { text: Strings.cancel, style: 'cancel' },
    { text, onPress },
  ]);

/** The way to the front of the line: for a ticket, with the match plan, or for cans. */
export function createFastPass({ happen }: Pick<PlaceInLine, 'happen'>) {
  let freePasses = 0;
  let isRedeeming = false;
  const fastLineup = () => happen('hurry');

  return {
    /** Sends the request without asking for anything. */
    fastLineup,
    setupMateSpeedBoostTicket(count: number) {
      freePasses = count;
    },
    pressFastLineup(navigator: Navigator): void {
      const { coin = 0, iapPurchases, membership } = session.user ?? {};
      const price = iapPurchases?.fast_lineup ?? 0;
      if (freePasses > 0) {
        if (isRedeeming) return;
        isRedeeming = true;
        // A refused ticket changes nothing, and the member may press again.
        ApiClient.sharedInstance()
          .redeemMateSpeedBoostTicket()
          .then(fastLineup, () => {})
          .finally(() => {
            isRedeeming = false;
          });
      } else if (membership?.is_match_premium) fastLineup();
      else if (coin >= price) {
        const offer = Strings.formatString(Strings.fastLineupIntro, price);
        ask(Strings.fastMatch, offer, Strings.fastMatch, fastLineup);
      } else {
        ask(Strings.cansInsufficient, Strings.pleaseCharge, Strings.buyCans, () =>
          EventBus.emit('OpenCoinStore', { navigator }),
        );
      }
    },
  };
}
