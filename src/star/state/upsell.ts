import { setAsyncStorageItem } from '@/core/keep';
import { session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { DAY } from '@/core/time/units';
import { storage } from '@/platform/storage';

const KEY = 'starlist_experiment';

/** The member's actions in the lists within a day. */
interface StarUpsellCounter {
  timestamp: string;
  profileCount: number;
  scrollPageCount: number;
}
type Counted = 'profileCount' | 'scrollPageCount';

const fresh = (): StarUpsellCounter => ({
  timestamp: new Date(serviceNow()).toISOString(),
  profileCount: 0,
  scrollPageCount: 0,
});

async function read(): Promise<StarUpsellCounter> {
  try {
    const counter = { ...fresh(), ...JSON.parse((await storage.get(KEY)) ?? '{}') };
    return serviceNow() - Date.parse(counter.timestamp) < DAY ? counter : fresh();
  } catch {
    return fresh();
  }
}

const switches = { profileCount: 'profile', scrollPageCount: 'scroll' } as const;
const limits = { profileCount: 'profile_count', scrollPageCount: 'scroll_page_count' } as const;

/** True only at the exact limit, so that the offer comes once a day. */
function isStarUpsellDue(count: number, kind: Counted): boolean {
  const { starListingConfig, membership, gender } = session.user ?? {};
  const isOffered = gender && !membership?.is_star_premium && !membership?.star_free_trial_redeemed;
  return Boolean(isOffered) && count === starListingConfig?.[limits[kind]];
}

let last: Promise<unknown> = Promise.resolve();

/** Counts an action, for members in the experiment. Resolves with whether to offer the membership now. */
export function countTowardsUpsell(kind: Counted): Promise<boolean> {
  if (!session.user?.starListingConfig?.[switches[kind]]) return Promise.resolve(false);
  const counted = last.then(async () => {
    const counter = await read();
    counter[kind] += 1;
    await setAsyncStorageItem(KEY, counter);
    return isStarUpsellDue(counter[kind], kind);
  });
  last = counted;
  return counted;
}
