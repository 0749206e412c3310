import { askTwice } from '@/api/askTwice';
import type { Once } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { quietly } from './quietly';
import { refreshUserCoin } from './refreshUserCoin';
import { forgetAtLogout } from './session/forget';
import { settings } from './settings';

interface Payment<T> {
  readonly once: Once;
  readonly find?: () => Promise<T | undefined>;
}

/**
 * Payments whose answer was lost, by what was to be paid for. A restart forgets them: the member sees then what they have,
 * and what is left of the cans.
 */
const lost = new Map<string, Payment<unknown>>();
forgetAtLogout(() => lost.clear());

/** Payments that are on their way, and whether there were several at a time. */
let running = 0;
let isCrowded = false;

/** For what is repeated by itself until it is answered, with the same key. */
export const newKey = (): Once => ({
  payment_key: `${Date.now()}-${Math.random().toString(36).slice(2)}`,
});

/**
 * Nobody pays a second time because the first answer did not come: until one does, every try carries the same key, by
 * which the service knows what it has done already. What leaves a trace is looked for before: `find` answers nothing when
 * there is none, and fails when it can't be known; then nothing is paid.
 */
export async function payOnce<T>(
  what: string,
  pay: (once: Once) => Promise<T>,
  find?: () => Promise<T | undefined>,
): Promise<T> {
  const earlier = lost.get(what) as Payment<T> | undefined;
  const found = earlier?.find && (await earlier.find());
  // Whoever buys the same meanwhile buys another one.
  lost.delete(what);
  if (found !== undefined) return found;
  const payment = earlier ?? { once: newKey(), find };
  const ask = () => pay(payment.once);
  running += 1;
  isCrowded ||= running > 1;
  const knowsKeys = settings.PAYING_ONCE_DOMAIN === settings.API_DOMAIN;
  try {
    return await (knowsKeys && !find ? askTwice(ask) : ask());
  } catch (error) {
    if (isRefusal(error)) throw error;
    lost.set(what, payment);
    const trace = await payment.find?.().catch(() => undefined);
    if (trace === undefined) throw error;
    lost.delete(what);
    return trace;
  } finally {
    running -= 1;
    const isLast = isCrowded && running === 0;
    if (isLast) isCrowded = false;
    // What stood there before, or an old answer tells, is not the balance of now; nor is the last answer the newest.
    if (earlier || lost.has(what) || isLast) quietly(refreshUserCoin);
  }
}
