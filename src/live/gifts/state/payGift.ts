import { ApiClient } from '@/api/ApiClient';
import type { Shown } from '@/api/replies';
import { hasPearls } from '@/core/hasCans';
import { payOnce } from '@/core/payOnce';
import { isUnanswered } from '@/core/sendOnce';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { SpokenError } from '@/platform/SpokenError';
import type { RoomGift } from '../giftRules';

export interface Given extends Shown {
  success?: boolean;
  /** The result of a random gift. */
  name?: string;
  /** The new balance. */
  coin?: number;
  pearl?: number;
  g_level?: number;
  vip_badge_info?: object;
}

export class TooFewPearls extends SpokenError {
  constructor() {
    super(Strings.sendGiftNoPearlDialog_title);
  }
}

const client = ApiClient.sharedInstance();

/** In cans. */
export const priceOf = ({ is_free, isPersonalPresent, isHostAnimate, coin = 0 }: RoomGift) =>
  is_free || isPersonalPresent || isHostAnimate ? 0 : coin;

interface Way {
  to: Id;
  room_history_id: Id;
  /** Runs for a gift that was given after all, though the member has read that there is no connection. */
  arrive: (given: Given) => void;
}

/** Pays for a gift in a live room. Free animations of the host need no request. */
export async function payGift(
  gift: RoomGift,
  { to, room_history_id, arrive }: Way,
): Promise<Given> {
  const { useRealTimeName, realTimeName, name, isPersonalPresent, isRandom } = gift;
  if (gift.isHostAnimate) return { success: true, name };
  const way = { other_user_id: to, room_history_id };
  if (gift.pearl) {
    const likes = { ...way, amount: gift.likesCount ?? 0, is_free_like: false };
    // The first attempt may have spent them.
    const isPaid = isUnanswered(client.giveStreamRoomLikes, [likes]);
    if (!isPaid && !(await hasPearls(gift.pearl))) throw new TooFewPearls();
    return payOnce(client.giveStreamRoomLikes, [likes], { arrive });
  }
  const cans = priceOf(gift);
  const present = {
    ...way,
    name: (useRealTimeName && realTimeName) || name,
    is_personal_present: isPersonalPresent,
    is_random: isRandom,
  };
  // A free gift may share its name with a paid one.
  return payOnce(client.givePresent, [present], { cans, which: { ...present, cans }, arrive });
}
