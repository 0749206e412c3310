import { getCategoryText } from '@/core/config/categories';
import { session } from '@/core/session/state';
import { secondFormatter, secondToHourFormatter } from '@/core/time/clockTexts';
import { DAY_S } from '@/core/time/units';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { type RoomGift, shouldShowLikeTime } from '../giftRules';

/** The time left; missing when it is over. Without `isFull` it is shortened. */
export function toGiftCountdownText(
  deadline: string,
  now: number,
  isFull = false,
): string | undefined {
  const seconds = Math.floor((Date.parse(deadline) - now) / 1_000);
  if (!(seconds >= 0)) return undefined;
  if (seconds >= DAY_S)
    return Strings.formatString(
      Strings.radioCampaign_personalGiftsRamainDays,
      Math.floor(seconds / DAY_S),
    );
  if (isFull) return secondToHourFormatter(seconds);
  return seconds >= DAY_S / 2 ? Strings.radioCampaign_campaignRamainDay : secondFormatter(seconds);
}

const endOf = ({ times_expires_at = '' }: RoomGift) => Date.parse(times_expires_at);

/** The result with the longest period of extra likes, and among equals the one with the most. */
export const pickTimesLimitedChild = ({ all = [] }: RoomGift): RoomGift | undefined =>
  all
    .filter(({ times = 0, times_expires_at }) => times > 1 && times_expires_at)
    .reduce<RoomGift | undefined>((best, child) => {
      if (!best || endOf(child) > endOf(best)) return child;
      const isAsLong = endOf(child) === endOf(best);
      return isAsLong && (child.times ?? 0) >= (best.times ?? 0) ? child : best;
    }, undefined);

function toGiftLikesText(isInWindow: boolean, gift?: RoomGift): string {
  if (!gift) return Strings.liveGiftPanel_RandomGiftLikes;
  const { times = 1, likesCount = 0 } = gift;
  return `+${commafy((isInWindow ? times : 1) * likesCount)}`;
}

const nameOf = (gift: RoomGift) =>
  (gift.is_free && getCategoryText(gift)) || gift.gift_name || gift.name;

function markOf({ level, already_give = 0, threshold = 0, label }: RoomGift): string | undefined {
  if (level !== undefined) return already_give >= threshold ? 'Max' : `LV${level}`;
  return label && Strings[`giftLabel_${label}`];
}

/** A gift's texts in the panel. */
export interface GiftWords {
  name: string;
  mark?: string;
  likes?: string;
  /** The present factor for its likes, and the time left for it. */
  times?: number;
  timesLeft?: string;
  /** The time left to give it. */
  countdown?: string;
}

/** Missing for a gift that can't be given any more. */
export function giftWords(gift: RoomGift, now: number): GiftWords | undefined {
  const { is_random_gift_parent, expires_at, amount, likesCount } = gift;
  const hasLikes = session.user?.enablePresentTolikesConfig?.enabled;
  const liked = is_random_gift_parent ? pickTimesLimitedChild(gift) : gift;
  const isInWindow = liked !== undefined && shouldShowLikeTime(liked, now);
  const timesLeft = isInWindow
    ? toGiftCountdownText(liked.times_expires_at ?? '', now, true)
    : undefined;
  const countdown = expires_at ? toGiftCountdownText(expires_at, now) : undefined;
  if ((expires_at && !countdown) || (amount !== undefined && amount <= 0)) return undefined;
  return {
    name: nameOf(gift),
    mark: markOf(gift),
    likes:
      hasLikes && (likesCount || is_random_gift_parent)
        ? toGiftLikesText(isInWindow, liked)
        : undefined,
    times: isInWindow ? liked.times : undefined,
    timesLeft,
    countdown,
  };
}

/** Whether its texts change every second. */
export const isCounting = ({ expires_at, all = [], ...gift }: RoomGift): boolean =>
  Boolean(expires_at) ||
  [gift, ...all].some(({ times = 0, times_starts_at, times_expires_at }) =>
    Boolean(times > 1 && times_starts_at && times_expires_at),
  );
