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

/** The owners of pictures that were paid for since the app started. */
const paid = new Set<string>();
/** The unlocked pictures by owner: the service sends their addresses only after the payment. */
const opened = createStore<ReadonlyMap<string, readonly ProfilePicture[]>>(new Map());
/** The owner of those being unlocked: one at a time in the whole app. */
const opening = createStore<string | undefined>(undefined);
/** The owner whose pictures are to be unlocked with new cans. */
let wanted: string | undefined;
forgetAtLogout(() => {
  paid.clear();
  opened.set(new Map());
  wanted = undefined;
});

const ownerOf = ({ ownerId }: PictureLock) => String(ownerId);

/** Pays for the pictures and loads them. Returns false when the member has too few cans. */
async function open(lock: PictureLock): Promise<boolean> {
  const { ownerId, key } = lock;
  const owner = String(ownerId);
  if (opening.get() !== undefined || opened.get().has(owner)) return true;
  opening.set(owner);
  const payer = session.user?.id;
  const { professionsUnlock, fetchProfessionUser } = ApiClient.sharedInstance();
  function show(member?: User | null) {
    if (member && session.user?.id === payer)
      opened.set(new Map(opened.get()).set(owner, picturesOf(member)));
  }
  try {
    if (typeof key === 'object' && !paid.has(owner)) {
      const { coin } = await payOnce(professionsUnlock, [ownerId], {
        ...key,
        arrive() {
          paid.add(owner);
          void open(lock);
        },
      });
      // The next account has not paid.
      if (session.user?.id !== payer) return true;
      paid.add(owner);
      if (coin !== undefined) updateUserCoin(coin);
    }
    show(await fetchProfessionUser(ownerId));
  } catch (error) {
    if (error instanceof TooFewCans) {
      // Before cans are offered: another phone of the member may have paid.
      const member = await fetchProfessionUser(ownerId).catch(() => undefined);
      if (!member || member.isPicLocked) return false;
      show(member);
    } else Alerts.failure(error);
  } finally {
    opening.set(undefined);
  }
  return true;
}

const hasMembership = (member?: User) => Boolean(member?.membership?.is_star_premium);

/** Unlocks the pictures, or offers a membership or cans. An offer opens below a lightbox: `leave` closes it. */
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

/** The pictures that the member may see, and the lock while it applies. */
export function useOpened(given: readonly ProfilePicture[], lock?: PictureLock) {
  const isMember = hasMembership(useUser());
  // For members with the membership the service sends clear pictures.
  const [wasMember] = useState(isMember);
  const pictures = opened.use().get(String(lock?.ownerId));
  const needsMembership = lock?.key === 'membership';
  const hasJoined = needsMembership && isMember && !wasMember;
  const fetch = useEffectEvent(() => lock && void open(lock));
  useEffect(() => {
    if (hasJoined) fetch();
  }, [hasJoined]);
  if (lock && pictures) return { pictures };
  return lock && !(needsMembership && wasMember) ? { pictures: given, lock } : { pictures: given };
}

export const useIsOpening = (lock?: PictureLock) => opening.use() === String(lock?.ownerId);

/** Unlocks the pictures for which the member has bought cans, once, and only while they are shown. */
export function useBoughtCans(lock?: PictureLock): void {
  useEvent('CansBought', async (scenario) => {
    if (scenario !== 'unlock_profile' || !lock || typeof lock.key !== 'object') return;
    if (wanted !== ownerOf(lock) || opening.get() !== undefined) return;
    if (await open(lock)) wanted = undefined;
  });
}
