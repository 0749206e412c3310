import { askTwice } from '@/api/askTwice';
import type { Once } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { Strings } from '@/i18n/Strings';
import { SpokenError } from '@/platform/SpokenError';
import { hasCans, stillHasCans } from './hasCans';
import { quietly } from './quietly';
import { refreshUserCoin } from './refreshUserCoin';
import { forgetAtLogout } from './session/forget';
import { settings } from './settings';

interface Terms<T> {
  /** The price that the member has seen. Whoever has fewer cans is not charged: it rejects with `TooFewCans`. */
  readonly cans?: number;
  /** What two tries have to have in common to be the same, where that is not the arguments: the day of a reward. */
  readonly which?: unknown;
  /** Looks for what it leaves behind. Answers nothing when there is none, and rejects when that can't be known. */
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
 * Payments whose answer was lost. A restart forgets them: the member sees then what they have, and what is left of the
 * cans.
 */
const lost = new Set<Payment>();
forgetAtLogout(() => lost.clear());

const lostOne = (operation: unknown, what?: string) =>
  [...lost].find((one) => one.operation === operation && (what ?? one.what) === one.what);

/**
 * Whether the answer to an earlier try was lost, with these arguments or any: it may be paid, and the balance says nothing
 * of whether it can be.
 */
export const isUnanswered = (operation: unknown, args?: readonly unknown[]): boolean =>
  lostOne(operation, args && JSON.stringify(args)) !== undefined;

/** Payments that are on their way, and whether there were several at a time. */
let running = 0;
let isCrowded = false;

/** For what is repeated by itself until it is answered, with the same key. */
export const newKey = (): Once => ({
  payment_key: `${Date.now()}-${Math.random().toString(36).slice(2)}`,
});

/**
 * Asks for something that costs or gives something: `payOnce(client.purchaseArticle, [post.id])`. Nobody pays a second
 * time because the first answer did not come: until one does, every try with the same arguments carries the same key, by
 * which the service knows what it has done already. What leaves a trace is looked for before; when it can't be known
 * whether there is one, nothing is paid.
 */
export async function payOnce<Args extends unknown[], Answer, Found = never>(
  operation: (...args: [...Args, once: Once]) => Promise<Answer>,
  args: [...Args],
  { cans = 0, which, find }: Terms<Found> = {},
): Promise<Answer | Found> {
  const what = JSON.stringify(which ?? args);
  const earlier = lostOne(operation, what) as Payment<Found> | undefined;
  const found = earlier?.find && (await earlier.find());
  // Whoever buys the same meanwhile buys another one.
  if (earlier) lost.delete(earlier);
  if (found !== undefined) {
    quietly(refreshUserCoin);
    return found;
  }
  // What was paid already is missing from the balance.
  if (!earlier && !(await hasCans(cans))) throw new TooFewCans(cans);

  const payment = earlier ?? { operation, what, once: newKey(), find };
  const ask = () => operation(...args, payment.once);
  running += 1;
  isCrowded ||= running > 1;
  let isLost = earlier !== undefined;
  const knowsKeys = settings.PAYING_ONCE_DOMAIN === settings.API_DOMAIN;
  try {
    return await (knowsKeys && !find ? askTwice(ask) : ask());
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
    const isLast = isCrowded && running === 0;
    if (isLast) isCrowded = false;
    // What stood there before, or an old answer tells, is not the balance of now; nor is the last answer the newest.
    if (isLost || isLast) quietly(refreshUserCoin);
  }
}
