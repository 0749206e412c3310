import { rejectAfter } from '@/api/rejectAfter';
import { createStore } from '@/core/createStore';
import { renewUser } from '@/core/renewUser';
import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { ownPlan } from './ownPlan';

interface Paywall {
  navigator: Navigator;
  /** Leaves it after a purchase. */
  close: () => void;
}

/** The newest last, each with the plan that the member had when it opened. */
const open = new Map<Paywall, string | undefined>();

export function addPaywall(paywall: Paywall): () => void {
  open.set(paywall, ownPlan());
  session.isShowPurchaseIntro = true;
  return () => {
    open.delete(paywall);
    session.isShowPurchaseIntro = open.size > 0;
  };
}

/** One purchase ends all that were opened on the way to it. */
export function closePaywalls() {
  for (const paywall of [...open.keys()].reverse()) paywall.close();
}

const PATIENCE_SECONDS = 5;

/**
 * Whether the member has got a plan since the first paywall opened: on another phone, whose store may belong to another
 * account and know nothing of it. Where nobody tells in time, they have not.
 */
export async function hasPlanFromElsewhere(): Promise<boolean> {
  const [before] = open.values();
  await rejectAfter(PATIENCE_SECONDS, renewUser()).catch(() => {});
  const plan = ownPlan();
  return plan !== undefined && plan !== before;
}

/** The member writes about a purchase, above the paywall that they look at. */
export const openFeedback = (navigator: Navigator) =>
  ([...open.keys()].at(-1)?.navigator ?? navigator).push({ screen: 'views.FeedbackView' });

const running = createStore(0);

/** Whether a purchase or a restore runs. No paywall takes a press meanwhile. */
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
