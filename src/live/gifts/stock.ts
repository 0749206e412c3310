import { createStore } from '@/core/createStore';
import { session } from '@/core/session/state';
import type { RoomGift } from './giftRules';

const changes = createStore(0);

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
