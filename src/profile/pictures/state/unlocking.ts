import { useEffect, useEffectEvent, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { createStore } from '@/core/createStore';
import { payOnce, TooFewCans } from '@/core/payOnce';
import { forgetAtLogout } from '@/core/session/forget';
import { updateUserCoin } from '@/core/session/member';
import { session } from '@/core/session/state';
import { useEvent } from '@/core/useEvent';
import { useUser } from '@/core/useUser';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { PictureLock } from '../PictureLock';
import type { ProfilePicture } from '../ProfilePicture';
import { picturesOf } from '../picturesOf';

/** Whose pictures the member has paid for since the app was started. */
const paid = new Set<string>();
/** Those pictures, by their owners: where they lie, the service says only to those who may see them. */
const opened = createStore<ReadonlyMap<string, readonly ProfilePicture[]>>(new Map());
/** Whose are being opened: one at a time in the whole app. */
const opening = createStore<string | undefined>(undefined);
/** Whose the member wanted to open when the cans did not suffice. */
let wanted: string | undefined;
forgetAtLogout(() => {
  paid.clear();
  opened.set(new Map());
  wanted = undefined;
});

const ownerOf = ({ ownerId }: PictureLock) => String(ownerId);

/** Pays what the pictures cost, and fetches them. Answers false when the member has too few cans. */
async function open({ ownerId, key }: PictureLock): Promise<boolean> {
  const owner = String(ownerId);
  if (opening.get() !== undefined || opened.get().has(owner)) return true;
  opening.set(owner);
  const payer = session.user?.id;
  const { professionsUnlock, fetchProfessionUser } = ApiClient.sharedInstance();
  try {
    if (typeof key === 'object' && !paid.has(owner)) {
      const { coin } = await payOnce(professionsUnlock, [ownerId], key);
      // What somebody paid for is not the next account's.
      if (session.user?.id !== payer) return true;
      paid.add(owner);
      if (coin !== undefined) updateUserCoin(coin);
    }
    const member = await fetchProfessionUser(ownerId);
    if (member && session.user?.id === payer)
      opened.set(new Map(opened.get()).set(owner, picturesOf(member)));
  } catch (error) {
    if (error instanceof TooFewCans) return false;
    Alerts.failure(error);
  } finally {
    opening.set(undefined);
  }
  return true;
}

const hasMembership = (member?: User) => Boolean(member?.membership?.is_star_premium);

/** Opens the pictures, or offers what is missing for it. `leave` runs before an offer, which opens below a lightbox. */
export async function unlock(
  lock: PictureLock,
  navigator: Navigator,
  leave = () => {},
): Promise<void> {
  const { key } = lock;
  if (!key) return;
  const isPayable = key !== 'membership' || hasMembership(session.user);
  if (isPayable && (await open(lock))) return;
  leave();
  const store = new PurchaseController(navigator);
  if (key === 'membership') return store.showIntro('star_premium');
  wanted = ownerOf(lock);
  await store.showCoin('unlock_profile');
}

/** The pictures as the member may see them now, and the lock for as long as it holds. */
export function useOpened(given: readonly ProfilePicture[], lock?: PictureLock) {
  const isMember = hasMembership(useUser());
  // What a member has loaded, the service has sent without a veil.
  const [wasMember] = useState(isMember);
  const pictures = opened.use().get(String(lock?.ownerId));
  const needsMembership = lock?.key === 'membership';
  const hasJoined = needsMembership && isMember && !wasMember;
  const fetch = useEffectEvent(() => lock && void open(lock));
  useEffect(() => {
    if (hasJoined) fetch();
  }, [hasJoined]);
  if (!lock || (needsMembership && wasMember)) return { pictures: given };
  return pictures ? { pictures } : { pictures: given, lock };
}

export const useIsOpening = (lock?: PictureLock) => opening.use() === String(lock?.ownerId);

/** Goes on with the owner for whom cans were bought, once, and only while their pictures are there to be seen. */
export function useBoughtCans(lock?: PictureLock): void {
  useEvent('CansBought', async (scenario) => {
    if (scenario !== 'unlock_profile' || !lock || typeof lock.key !== 'object') return;
    if (wanted !== ownerOf(lock) || opening.get() !== undefined) return;
    if (await open(lock)) wanted = undefined;
  });
}
