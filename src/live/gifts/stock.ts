import { ApiClient } from '@/api/ApiClient';
import type { GiftRecord, OwnedGift } from '@/core/config/gifts';
import { createStore } from '@/core/createStore';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { checkIsExpired } from '@/core/time/periods';
import type { RoomGift } from './giftRules';

/** Gifts above this version need a newer app. */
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

/** Reloads free gifts after a refusal, since another phone may have given them already. */
export const renewStock = ({ is_free, isPersonalPresent }: RoomGift) =>
  quietly(async () => {
    if (is_free) await fetchFreeGift();
    if (isPersonalPresent) await fetchMyPresents();
    changes.set(changes.get() + 1);
  });

/** Counts down the member's free gifts. Call it when the service has taken the gift. */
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

/** Redraws a component that shows the member's free gifts when one of them was given. */
export const useStock = (): number => changes.use();
