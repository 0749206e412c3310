/*
 * Takes a bid from the press to the payment and its outcome. A press first asks for confirmation
 * if the member is already the knight, then the payment runs inside `once`, and `isBusy` comes
 * from the same hook. Success ends in `done`; a failure goes to `explain`, which picks what the
 * member sees.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { payOnce, TooFewCans } from '@/core/payOnce';
import { equalMe } from '@/core/session/member';
import type { Id } from '@/core/session/state';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { KnightInfo } from '@/models/KnightInfo';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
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

/** Bids for the place of a streamer's knight. Repeated presses pay only once. */
export function useBid({ navigator, streamerId, done, reload, handleShowAppHint }: Bidding) {
  const { isBusy, once } = useOneAtATime();

  function explain(error: unknown): void {
    // Leads to the purchase of coins instead of an error, and returns before the reload below.
    if (error instanceof TooFewCans) return void new PurchaseController(navigator).showCoin();
    if (error instanceof ServerError && error.code === CANNOT_PAY) {
      handleShowAppHint({
        title: Strings.guardian_knight_action_dialog_title,
        text: Strings.guardian_knight_action_dialog_text,
      });
    } else {
      Alerts.failure(error);
    }
    // Another bid may have been faster.
    reload();
  }

  async function bid(price: number, { currentKnight, knightPrice }: KnightInfo): Promise<void> {
    // Sends the knight and price the member was looking at along with the bid, not just the new
    // price.
    const wish = {
      user_id: streamerId,
      price,
      knight_id: currentKnight?.id,
      knight_price: knightPrice,
    };
    try {
      const { success } = await payOnce(client.postKnightAmount, [wish], {
        cans: price,
        which: streamerId,
        arrive: reload,
      });
      // Only an explicit `false` counts as a refusal; an answer without `success` passes. Thrown
      // inside the `try`, it reaches `explain` like any other failure.
      if (success === false) throw new ServerError({ message: Strings.tryAgainLater });
    } catch (error) {
      explain(error);
      return;
    }
    // Stands after the `try`, so an error thrown by `done` is not explained as a failed bid.
    done();
  }

  async function press(price: number, seen: KnightInfo): Promise<void> {
    const goOn = () => void once(() => bid(price, seen));
    // Anyone else bids at once. The present knight would outbid themselves, so `goOn` then waits
    // for the confirm button, and cancelling pays nothing.
    if (!equalMe(seen.currentKnight)) return goOn();
    const question = Strings.formatString(Strings.outbidYourself, price);
    const actions = [{ text: Strings.cancel }, { text: Strings.confirm, onPress: goOn }] as const;
    (await catalog()).alert(Strings.guardian_knight, question, actions, navigator);
  }
  // Callers get `press` under the name `bid`, so the question can't be skipped.
  return { isBusy, bid: press };
}
