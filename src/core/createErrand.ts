import { onNetworkReturn } from '@/platform/network';
import type { Subscription } from './EventBus';

const PAUSE_MS = 3_000;
const LONGEST_PAUSE_MS = 60_000;

/**
 * Work that has to be done in the end. It is repeated until it answers true: after longer and longer pauses, and as soon
 * as the network is back, even if the last try has not ended.
 */
export function createErrand(work: () => Promise<boolean>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let network: Subscription | undefined;

  function later(pause = PAUSE_MS): void {
    clearTimeout(timer);
    network ??= onNetworkReturn(() => void run());
    timer = setTimeout(() => void run(Math.min(pause * 2, LONGEST_PAUSE_MS)), pause);
  }

  async function run(pause = PAUSE_MS): Promise<void> {
    clearTimeout(timer);
    network ??= onNetworkReturn(() => void run());
    const isDone = await work().catch(() => false);
    if (!isDone) return later(pause);
    clearTimeout(timer);
    network?.remove();
    network = undefined;
  }

  return { run: () => run(), later: () => later() };
}
