import { ApiClient } from '@/api/ApiClient';
import type { GiftRecord, OwnedGift } from '@/core/config/gifts';
import { createStore } from '@/core/createStore';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { checkIsExpired } from '@/core/time/periods';
import type { RoomGift } from './giftRules';

/** Gifts of later versions are drawn by later apps. */
const VERSION = 33;

const client = () => ApiClient.sharedInstance();
const changes = createStore(0);

export async function fetchFreeGift(): Promise<void> {
  const { gift } = await client().fetchFreeDailyPresent();
  session.freeGift = gift
    ? ({ ...gift, is_free: true, category: 'normal' } as unknown as GiftRecord)
    : false;
}

export async function fetchMyPresents(): Promise<void> {
  const presents = (await client().myPresents()) ?? [];
  session.myPresents = presents
    .filter(
      ({ version = 0, use_firebase_gift, expires_at }) =>
        Number(version) <= VERSION &&
        use_firebase_gift &&
        !(expires_at && checkIsExpired(expires_at)),
    )
    .map((present) => ({
      ...present,
      times: present.additional_rate,
      times_starts_at: present.additional_start_at,
      times_expires_at: present.additional_end_at,
    })) as OwnedGift[];
}

/**
 * The service has not taken a gift that costs nothing: it may have been given on another phone, and is no longer here.
 */
export const renewStock = ({ is_free, isPersonalPresent }: RoomGift) =>
  quietly(async () => {
    if (is_free) await fetchFreeGift();
    if (isPersonalPresent) await fetchMyPresents();
    changes.set(changes.get() + 1);
  });

/** What the member can give without paying has become less. Call it when the service has taken the gift. */
export function takeFromStock({ name, is_free, isPersonalPresent }: RoomGift): void {
  const { freeGift, myPresents } = session;
  if (is_free && freeGift) {
    const count = (freeGift.count ?? 1) - 1;
    session.freeGift = count > 0 && { ...freeGift, count };
  }
  if (isPersonalPresent) {
    session.myPresents = myPresents
      .map((own) => (own.name === name ? { ...own, amount: (own.amount ?? 0) - 1 } : own))
      .filter(({ amount = 0 }) => amount > 0);
  }
  changes.set(changes.get() + 1);
}

/** For whoever shows the day's free gift or the member's own ones: draws anew when one of them was given. */
export const useStock = (): number => changes.use();
