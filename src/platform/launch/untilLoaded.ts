import { said } from '../lang/said';
import { toast } from '../toast';

const PAUSE_MS = 3000;

/** Browsers load code and texts over the network. Errors in the code itself have other names. */
const isConnectionLost = (error: unknown) =>
  error instanceof Error && error.name === 'AsyncRequireError';

/** Loads code or texts. Offline it says so and keeps trying, since the app can't go on without them. */
export async function untilLoaded<T>(load: () => Promise<T>): Promise<T> {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      if (!isConnectionLost(error)) throw error;
      // The translations may not have loaded yet.
      toast(
        said({
          en: 'No connection. Trying again …',
          zh: '沒有網路連線，正在重試…',
          ko: '연결이 끊겼어요. 다시 시도하는 중…',
        }),
      );
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
  }
}
