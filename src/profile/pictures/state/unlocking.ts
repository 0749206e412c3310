import { ApiClient } from '@/api/ApiClient';
import { createStore } from '@/core/createStore';
import { payOnce, TooFewCans } from '@/core/payOnce';
import { forgetAtLogout } from '@/core/session/forget';
import { updateUserCoin } from '@/core/session/member';
import { session } from '@/core/session/state';
import { useEvent } from '@/core/useEvent';
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { PictureLock } from '../PictureLock';

/** Whose pictures the member has opened with cans since the app was started. */
const opened = createStore<ReadonlySet<string>>(new Set());
/** Whose are being opened: one at a time in the whole app. */
const opening = createStore<string | undefined>(undefined);
/** Whose the member wanted to open when the cans did not suffice. */
let wanted: string | undefined;

forgetAtLogout(() => {
  opened.set(new Set());
  wanted = undefined;
});

const ownerOf = ({ ownerId }: PictureLock) => String(ownerId);

/** Answers false when the member has too few cans. */
async function pay(lock: PictureLock, cans: number): Promise<boolean> {
  const owner = ownerOf(lock);
  if (opening.get() !== undefined || opened.get().has(owner)) return true;
  opening.set(owner);
  const payer = session.user?.id;
  try {
    const { professionsUnlock } = ApiClient.sharedInstance();
    const { coin } = await payOnce(professionsUnlock, [lock.ownerId], { cans });
    // What somebody paid for is not the next account's.
    if (session.user?.id !== payer) return true;
    opened.set(new Set(opened.get()).add(owner));
    if (coin !== undefined) updateUserCoin(coin);
  } catch (error) {
    if (error instanceof TooFewCans) return false;
    Alerts.failure(error);
  } finally {
    opening.set(undefined);
  }
  return true;
}

/** Opens the pictures, or offers what is missing for it. `leave` runs before an offer, which opens below a lightbox. */
export async function unlock(
  lock: PictureLock,
  navigator: Navigator,
  leave = () => {},
): Promise<void> {
  const { key } = lock;
  if (!key) return;
  if (key !== 'membership' && (await pay(lock, key.cans))) return;
  leave();
  const store = new PurchaseController(navigator);
  if (key === 'membership') return store.showIntro('star_premium');
  wanted = ownerOf(lock);
  await store.showCoin('unlock_profile');
}

/** The lock for as long as it holds. */
export function useLock(lock?: PictureLock): PictureLock | undefined {
  const hasMembership = useUser()?.membership?.is_star_premium;
  const isOpened = opened.use().has(String(lock?.ownerId));
  return isOpened || (lock?.key === 'membership' && hasMembership) ? undefined : lock;
}

export const useIsOpening = (lock?: PictureLock) => opening.use() === String(lock?.ownerId);

/** Goes on with the owner for whom cans were bought, once, and only while their pictures are there to be seen. */
export function useBoughtCans(lock?: PictureLock): void {
  useEvent('CansBought', async (scenario) => {
    if (scenario !== 'unlock_profile' || !lock || typeof lock.key !== 'object') return;
    if (wanted !== ownerOf(lock) || opening.get() !== undefined) return;
    if (await pay(lock, lock.key.cans)) wanted = undefined;
  });
}
