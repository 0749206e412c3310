import { rejectAfter } from '@/api/rejectAfter';
import { createStore } from '@/core/createStore';
import { renewUser } from '@/core/renewUser';
import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { ownPlan } from './ownPlan';

interface Paywall {
  navigator: Navigator;
  /** Closes it after a purchase. */
  close: () => void;
}

/** The open paywalls, the newest last, with the member's plan at their opening. */
const open = new Map<Paywall, string | undefined>();

export function addPaywall(paywall: Paywall): () => void {
  open.set(paywall, ownPlan());
  session.isShowPurchaseIntro = true;
  return () => {
    open.delete(paywall);
    session.isShowPurchaseIntro = open.size > 0;
  };
}

/** A purchase closes all paywalls that led to it. */
export function closePaywalls() {
  for (const paywall of [...open.keys()].reverse()) paywall.close();
}

const PATIENCE_SECONDS = 5;

/**
 * Whether the member has got a plan since the first paywall opened, on another phone with another store account. False
 * if the service does not answer in time.
 */
export async function hasPlanFromElsewhere(): Promise<boolean> {
  const [before] = open.values();
  await rejectAfter(PATIENCE_SECONDS, renewUser()).catch(() => {});
  const plan = ownPlan();
  return plan !== undefined && plan !== before;
}

/** Opens the feedback form above the newest paywall. */
export const openFeedback = (navigator: Navigator) =>
  ([...open.keys()].at(-1)?.navigator ?? navigator).push({ screen: 'views.FeedbackView' });

const running = createStore(0);

/** Whether a purchase or a restore is running. Paywalls ignore presses meanwhile. */
export const useIsBusy = () => running.use() > 0;
export const isBusy = () => running.get() > 0;

export async function whileBusy<T>(work: () => Promise<T>): Promise<T> {
  running.set(running.get() + 1);
  try {
    return await work();
  } finally {
    running.set(running.get() - 1);
  }
}
