import type { Once } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { Strings } from '@/i18n/Strings';
import { SpokenError } from '@/platform/SpokenError';
import { hasCans, stillHasCans } from './hasCans';
import { quietly } from './quietly';
import { refreshUserCoin } from './refreshUserCoin';
import { isUnanswered, sendOnce, type Terms } from './sendOnce';
import { session } from './session/state';

/** The member can't pay so much. */
export class TooFewCans extends SpokenError {
  constructor(readonly price: number) {
    super(Strings.cansInsufficient);
  }
}

/** Payments in flight, and whether several have overlapped. */
let running = 0;
let haveOverlapped = false;

/**
 * Fetches the balance after a payment, unless the caller has taken it from the reply by then. Not every reply tells it.
 */
function renewCoin() {
  const before = session.user?.coin;
  setTimeout(() => {
    if (session.user?.coin === before) quietly(refreshUserCoin);
  });
}

/**
 * `sendOnce` for what costs or gives something: `payOnce(client.purchaseArticle, [post.id], { cans })`. `cans` is the
 * price that the member has seen: with fewer nothing is sent, and it rejects with `TooFewCans`.
 * Afterwards the member's balance is right, whatever the reply says.
 */
export async function payOnce<Args extends unknown[], Answer>(
  operation: (...args: [...Args, once: Once]) => Promise<Answer>,
  args: [...Args],
  { cans = 0, which = args, ...terms }: Terms<Answer> & { readonly cans?: number } = {},
): Promise<Answer> {
  let isLost = isUnanswered(operation, which);
  // A retry skips this check: the cans may have been taken by the first try.
  if (!isLost && !(await hasCans(cans))) throw new TooFewCans(cans);
  running += 1;
  haveOverlapped ||= running > 1;
  try {
    const answer = await sendOnce(operation, args, { which, cans, ...terms });
    if (cans > 0 && !isLost) renewCoin();
    return answer;
  } catch (error) {
    if (!isRefusal(error)) isLost = true;
    // They may have been spent on another phone.
    else if (cans > 0 && !(await stillHasCans(cans))) throw new TooFewCans(cans);
    throw error;
  } finally {
    running -= 1;
    const isLast = haveOverlapped && running === 0;
    if (isLast) haveOverlapped = false;
    // The known balance may be stale: a reply was lost, or overlapping replies came out of order.
    if (isLost || isLast) quietly(refreshUserCoin);
  }
}
