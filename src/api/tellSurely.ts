import { quietly } from '@/core/quietly';
import { onNetworkReturn } from '@/platform/network';
import { runningTime } from '@/platform/runningTime';
import { isRefusal } from './ServerError';

const PAUSE_MS = 3_000;
/** After that the service takes a silent phone for gone by itself. */
const PATIENCE_MS = 60_000;

/**
 * The other one waits for this news, and may pay meanwhile: it is told again after a pause, and as soon as the phone has
 * a network again. What the service refuses is not told again: the call may be over already.
 */
export async function tellSurely(tell: () => Promise<unknown>): Promise<void> {
  const began = runningTime();
  let isOver = false;
  let pause: ReturnType<typeof setTimeout> | undefined;
  function rest() {
    isOver = true;
    clearTimeout(pause);
    again.remove();
  }
  async function attempt() {
    clearTimeout(pause);
    try {
      await tell();
    } catch (error) {
      if (isRefusal(error)) rest();
      // A phone does not notice every network that has gone dead.
      else if (!isOver && runningTime() - began < PATIENCE_MS) pause = setTimeout(repeat, PAUSE_MS);
      throw error;
    }
    rest();
  }
  const repeat = () => quietly(attempt);
  const again = onNetworkReturn(repeat);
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
