import { createStore } from '@/core/createStore';
import { serviceNow } from '@/core/time/serviceClock';
import { MINUTE } from '@/core/time/units';
import { useTurns } from '@/core/useTurns';
import { likers, matches, picks, renewal } from './lists';

/** The seconds until there are other picks. */
const countdown = createStore(0);
export const useSecondsToPicks = countdown.use;

const count = () =>
  countdown.set(Math.max(0, Math.ceil(((renewal.get() ?? 0) - serviceNow()) / 1000)));
renewal.watch(count);

/** When the likers and matches are loaded anew. */
let newsAt = 0;

/** Loads what is due: the picks at the time that the service has set, the likers and matches every minute. */
export function tick(): void {
  const now = serviceNow();
  if (now >= (renewal.get() ?? Number.POSITIVE_INFINITY)) {
    // After a failure there is another try in a minute.
    renewal.set(now + MINUTE);
    void picks.refetch();
  }
  const begun = [likers, matches].filter((list) => list.get().status !== 'loading');
  if (begun.length > 0 && now >= newsAt) {
    // The lists have just been loaded for the first time.
    if (newsAt > 0) for (const list of begun) void list.refetch();
    newsAt = now + MINUTE;
  }
  count();
}

/** The one clock of the top picks. It runs while they are in view. */
export const useClock = () => useTurns(tick, 1000);
