import { quietly } from '@/core/quietly';
import { onNetworkReturn } from '@/platform/network';
import { runningTime } from '@/platform/runningTime';
import { isRefusal } from './ServerError';

const PATIENCE_MS = 10_000;

/**
 * Retries once when the connection fails. Only for idempotent requests, such as those with an idempotency key. After
 * a long wait it rejects instead, so that the member isn't left waiting again.
 */
export async function retryOnce<T>(request: () => Promise<T>): Promise<T> {
  const began = runningTime();
  try {
    return await request();
  } catch (error) {
    if (isRefusal(error) || runningTime() - began > PATIENCE_MS) throw error;
    return request();
  }
}

const PAUSE_MS = 3_000;
/** By then the service has noticed by itself that the phone is gone. */
const LIMIT_MS = 60_000;

/**
 * Retries until the service answers, if only with a refusal: after a pause, and as soon as the network is back. For
 * what somebody else waits for, and may pay meanwhile, such as the end of a call. Rejects when the first try fails,
 * and goes on in the background.
 */
export async function retryUntilAnswered(request: () => Promise<unknown>): Promise<void> {
  const began = runningTime();
  let isOver = false;
  let pause: ReturnType<typeof setTimeout> | undefined;
  function stop() {
    isOver = true;
    clearTimeout(pause);
    networkReturn.remove();
  }
  async function attempt() {
    clearTimeout(pause);
    try {
      await request();
    } catch (error) {
      if (isRefusal(error)) stop();
      // A phone doesn't notice every network that has gone dead.
      else if (!isOver && runningTime() - began < LIMIT_MS) pause = setTimeout(retry, PAUSE_MS);
      throw error;
    }
    stop();
  }
  const retry = () => quietly(attempt);
  const networkReturn = onNetworkReturn(retry);
  await attempt();
}

const PAUSES_MS = [5_000, 30_000, 120_000, 600_000];

/** Retries until the service accepts: refusals are retried as well, after longer and longer pauses. */
export async function retryUntilAccepted(request: () => Promise<unknown>): Promise<void> {
  const retry = (attempt: number) => {
    const pause = PAUSES_MS[attempt];
    if (pause === undefined) return;
    setTimeout(() => void request().catch(() => retry(attempt + 1)), pause);
  };
  try {
    await request();
  } catch (error) {
    retry(0);
    throw error;
  }
}
