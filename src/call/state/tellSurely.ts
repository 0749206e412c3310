import { isRefusal } from '@/api/ServerError';
import { quietly } from '@/core/quietly';
import { onNetworkReturn } from '@/platform/network';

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
