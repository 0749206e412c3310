import { quietly } from '@/core/quietly';
import { onNetworkReturn } from '@/platform/network';
import { isRefusal } from './ServerError';

/**
 * The other one waits for this news: without a network it goes out as soon as there is one again. What the service
 * refuses is not told again: the call may be over already.
 */
export async function tellSurely(tell: () => Promise<unknown>): Promise<void> {
  async function attempt() {
    try {
      await tell();
    } catch (error) {
      if (isRefusal(error)) again.remove();
      throw error;
    }
    again.remove();
  }
  const again = onNetworkReturn(() => quietly(attempt));
  await attempt();
}

const PAUSES_MS = [5_000, 30_000, 120_000, 600_000];

/** The same for what has to be so in the end: a refusal counts as a bad moment too. Rejects with the first failure. */
export async function tellUntilAccepted(tell: () => Promise<unknown>): Promise<void> {
  const again = (attempt: number) => {
    const pause = PAUSES_MS[attempt];
    if (pause === undefined) return;
    setTimeout(() => void tell().catch(() => again(attempt + 1)), pause);
  };
  try {
    await tell();
  } catch (error) {
    again(0);
    throw error;
  }
}
