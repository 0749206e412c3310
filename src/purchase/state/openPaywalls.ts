import { createStore } from '@/core/createStore';
import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';

interface Paywall {
  navigator: Navigator;
  /** Leaves it after a purchase. */
  close: () => void;
}

/** The newest last. */
const open = new Set<Paywall>();

export function addPaywall(paywall: Paywall): () => void {
  open.add(paywall);
  session.isShowPurchaseIntro = true;
  return () => {
    open.delete(paywall);
    session.isShowPurchaseIntro = open.size > 0;
  };
}

/** One purchase ends all that were opened on the way to it. */
export function closePaywalls() {
  for (const paywall of [...open].reverse()) paywall.close();
}

/** The member writes about a purchase, above the paywall that they look at. */
export const openFeedback = (navigator: Navigator) =>
  ([...open].at(-1)?.navigator ?? navigator).push({ screen: 'views.FeedbackView' });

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
