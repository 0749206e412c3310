import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { payOnce, TooFewCans } from '@/core/payOnce';
import { equalMe } from '@/core/session/member';
import type { Id } from '@/core/session/state';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { KnightHint } from '../components/GuardianKnightPage';

const CANNOT_PAY = 2005;

const client = ApiClient.sharedInstance();

interface Bidding {
  navigator: Navigator;
  streamerId: Id;
  done: () => void;
  reload: () => void;
  handleShowAppHint: (hint: KnightHint) => void;
}

/** Bids for the place of a streamer's knight. It is paid once, however often it is pressed. */
export function useBid({ navigator, streamerId, done, reload, handleShowAppHint }: Bidding) {
  const { isBusy, once } = useOneAtATime();

  function explain(error: unknown): void {
    if (error instanceof TooFewCans) return void new PurchaseController(navigator).showCoin();
    if (error instanceof ServerError && error.code === CANNOT_PAY) {
      handleShowAppHint({
        title: Strings.guardian_knight_action_dialog_title,
        text: Strings.guardian_knight_action_dialog_text,
      });
      return;
    }
    Alerts.failure(error);
    // Somebody else may have been faster.
    reload();
  }

  async function bid(price: number): Promise<void> {
    try {
      const { success } = await payOnce(client.postKnightAmount, [{ user_id: streamerId, price }], {
        cans: price,
        async find() {
          const info = await client.fetchRadioRoomKnightUserProfile({ user_id: streamerId });
          const { currentKnight } = info ?? {};
          const hasPaid = equalMe(currentKnight) && (currentKnight?.price ?? 0) >= price;
          return hasPaid ? { success: true } : undefined;
        },
      });
      if (success === false) throw new ServerError({ message: Strings.tryAgainLater });
    } catch (error) {
      explain(error);
      return;
    }
    done();
  }
  return { isBusy, bid: (price: number) => void once(() => bid(price)) };
}
