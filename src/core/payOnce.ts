import { retryOnce } from '@/api/retry';
import type { Once } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { Strings } from '@/i18n/Strings';
import { SpokenError } from '@/platform/SpokenError';
import { hasCans, stillHasCans } from './hasCans';
import { quietly } from './quietly';
import { refreshUserCoin } from './refreshUserCoin';
import { forgetAtLogout } from './session/forget';
import { session } from './session/state';
import { settings } from './settings';

interface Terms<T> {
  /** The price that the member has seen. With fewer cans nothing is sent, and it rejects with `TooFewCans`. */
  readonly cans?: number;
  /** What makes two tries the same payment, if not the arguments: for a daily reward the day. */
  readonly which?: unknown;
  /** Looks up what the payment has brought. Resolves with undefined if nothing, and rejects if that can't be known. */
  readonly find?: () => Promise<T | undefined>;
}

interface Payment<T = unknown> {
  readonly operation: unknown;
  readonly what: string;
  readonly once: Once;
  readonly find?: () => Promise<T | undefined>;
}

/** The member can't pay so much. */
export class TooFewCans extends SpokenError {
  constructor(readonly price: number) {
    super(Strings.cansInsufficient);
  }
}

/**
 * Payments whose reply was lost, so that they may have been carried out. A restart forgets them: the member then sees
 * what they have, and how many cans are left.
 */
const lost = new Set<Payment>();
forgetAtLogout(() => lost.clear());

const lostOne = (operation: unknown, what?: string) =>
  [...lost].find((one) => one.operation === operation && (what ?? one.what) === one.what);

/**
 * Whether the reply to an earlier try was lost, with these arguments or any. It may be paid already, so a low balance
 * must not keep from a retry.
 */
export const isUnanswered = (operation: unknown, args?: readonly unknown[]): boolean =>
  lostOne(operation, args && JSON.stringify(args)) !== undefined;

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

/** A new idempotency key, for code that retries by itself instead of by `payOnce`. */
export const newKey = (): Once => ({
  payment_key: `${Date.now()}-${Math.random().toString(36).slice(2)}`,
});

/**
 * Sends a request that costs or gives something, with an idempotency key: `payOnce(client.purchaseArticle,
 * [post.id])`. Nobody pays twice because a reply was lost: the next try with the same arguments reuses the key, by
 * which the service recognises the payment. Where there is `find`, a retry first looks up what the lost payment has
 * brought, and pays nothing if that can't be known. Afterwards the member's balance is right, whatever the reply says.
 */
export async function payOnce<Args extends unknown[], Answer, Found = never>(
  operation: (...args: [...Args, once: Once]) => Promise<Answer>,
  args: [...Args],
  { cans = 0, which, find }: Terms<Found> = {},
): Promise<Answer | Found> {
  const what = JSON.stringify(which ?? args);
  const earlier = lostOne(operation, what) as Payment<Found> | undefined;
  const found = earlier?.find && (await earlier.find());
  // Only one retry reuses the key. Buying the same thing again at the same time is a payment of its own.
  if (earlier) lost.delete(earlier);
  if (found !== undefined) {
    quietly(refreshUserCoin);
    return found;
  }
  // A retry skips this check: the cans may have been taken by the first try.
  if (!earlier && !(await hasCans(cans))) throw new TooFewCans(cans);

  const payment = earlier ?? { operation, what, once: newKey(), find };
  const ask = () => operation(...args, payment.once);
  running += 1;
  haveOverlapped ||= running > 1;
  let isLost = earlier !== undefined;
  const knowsKeys = settings.PAYING_ONCE_DOMAIN === settings.API_DOMAIN;
  try {
    const answer = await (knowsKeys && !find ? retryOnce(ask) : ask());
    if (cans > 0) renewCoin();
    return answer;
  } catch (error) {
    if (isRefusal(error)) {
      // They may have been spent on another phone.
      throw cans === 0 || (await stillHasCans(cans)) ? error : new TooFewCans(cans);
    }
    isLost = true;
    lost.add(payment);
    const trace = await payment.find?.().catch(() => undefined);
    if (trace === undefined) throw error;
    lost.delete(payment);
    return trace;
  } finally {
    running -= 1;
    const isLast = haveOverlapped && running === 0;
    if (isLast) haveOverlapped = false;
    // The known balance may be stale: a reply was lost, or overlapping replies came out of order.
    if (isLost || isLast) quietly(refreshUserCoin);
  }
}
