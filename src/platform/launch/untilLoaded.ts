import { toast } from '../toast';

const PAUSE_MS = 3000;

/** A browser loads code and texts over the network. A fault in the code itself has other names. */
const isConnectionLost = (error: unknown) =>
  error instanceof Error && error.name === 'AsyncRequireError';

/** Loads code or texts. Offline it says so and goes on trying, since nothing can be shown without them. */
export async function untilLoaded<T>(load: () => Promise<T>): Promise<T> {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      if (!isConnectionLost(error)) throw error;
      // There may be no texts yet to say it in another language.
      toast('No connection. Trying again …');
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
  }
}
