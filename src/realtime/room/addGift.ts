/*
 * Computes a room's gift totals from the previous ones and one gift, leaving the previous objects
 * unchanged.
 */
import { sameId } from '@/core/sameId';
import type { RealTimeMessage } from '../RealTimeMessage';
import type { GiftInfo, GiftRanking } from './RoomNode';

type Gift = Pick<RealTimeMessage, 'gift' | 'receiveUser' | 'user'>;

/**
 * Missing or unreadable amounts count as 0.
 */
const number = (value: unknown) => Number(value) || 0;

/** The room's totals including a new gift. Free gifts don't count. */
export function addGift(info: GiftInfo | null, { gift, receiveUser, user }: Gift): GiftInfo {
  const totals = info ?? {};
  const coin = number(gift?.coin);
  if (coin <= 0) return totals;

  const receivers = { ...totals.gift_receivers };
  if (receiveUser) {
    const { id, name, avatar } = receiveUser;
    const known = receivers[id] ?? { id, name, avatar, count: 0 };
    receivers[id] = { ...known, count: known.count + coin };
  }

  const ranking = totals.ranking ?? [];
  const sender = ranking.find((place) => sameId(place.user?.id, user?.id)) ?? {
    user,
    catnip_sent: 0,
  };
  const category = gift?.category;
  // A sender with 10 coins in "a" who gives 20 in "b" gets `catnip_sent` 30, "a" 10 and "b" 20.
  const place: GiftRanking = {
    ...sender,
    catnip_sent: sender.catnip_sent + coin,
    ...(category && { [category]: number(sender[category]) + coin }),
  };

  // The sender's old place is left out by identity, so `sender` must be the very object from the
  // ranking. With equal sums, the newest giver comes last.
  return {
    ...totals,
    catnip_earned: number(totals.catnip_earned) + coin,
    count: number(totals.count) + 1,
    gift_receivers: receivers,
    ranking: [...ranking.filter((other) => other !== sender), place].sort(
      (a, b) => b.catnip_sent - a.catnip_sent,
    ),
  };
}
