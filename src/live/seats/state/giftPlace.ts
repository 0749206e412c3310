import type { Id } from '@/core/session/state';
import type { GiftInfo } from '@/realtime/room/RoomNode';
import { type OnAirEntry, takesSeat } from '../seating';

/** A member's rank by gifts among those on seats, from 0 on; missing without any gifts. */
export function giftPlace(
  id: Id | undefined,
  seats: readonly OnAirEntry[],
  receivers: NonNullable<GiftInfo['gift_receivers']>,
): number | undefined {
  const given = (entry: OnAirEntry) => receivers[String(entry.id)]?.count ?? 0;
  const ranked = seats
    .filter((entry) => takesSeat(entry) && given(entry) > 0)
    .sort((a, b) => given(b) - given(a));
  const place = ranked.findIndex((entry) => String(entry.id) === String(id));
  return place < 0 ? undefined : place;
}
