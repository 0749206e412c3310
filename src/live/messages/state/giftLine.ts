import { getCategoryText } from '@/core/config/categories';
import { commafy, shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { DefaultTabs, type RoomGift, shouldShowLikeTime } from '../../gifts/giftRules';
import type { RoomMessage } from '../ChatLine';
import { NAME } from './nameMark';

interface GiftLine {
  /** With `NAME` in the place of whoever has got it. */
  text: string;
  receiver: string;
  /** What it brings the host. */
  catnip?: string;
  likes?: string;
}

const oneDecimal = (value: number) => String(Math.round(value * 10) / 10);

/** What a gift is called among the messages. */
function labelOf(gift: RoomGift): string {
  if (gift.is_free) return getCategoryText(gift) ?? gift.gift_name ?? '';
  if (gift.category === DefaultTabs.Pearl) return Strings.pearlGiftMessage;
  return gift.update_text || gift.gift_name || '';
}

/** What is said of a gift, or of several in a row. `weight` is the catnip that a can earns the host. */
export function giftLine(
  { gift, receiveUser, totalCount = 1 }: Pick<RoomMessage, 'gift' | 'receiveUser' | 'totalCount'>,
  weight?: number,
): GiftLine {
  const given = gift as RoomGift & { gift_additional_string?: string };
  const { coin, likesCount, category, isRandom, is_free, times = 1, name } = given;
  const receiver = shortName(receiveUser?.name ?? '');
  const template = isRandom
    ? Strings.angelRadioView_sendRandomGift
    : Strings.angelRadioView_sendGift;
  const what = `${receiver && ` ${NAME} `}${labelOf(given)}`;
  const value = category === DefaultTabs.Pearl ? likesCount : coin;
  const parts = [
    // Languages that put blanks between words have one in the template already.
    what && Strings.formatString(template, what).replace(/ {2,}/g, ' '),
    `(${commafy(value ?? 0)})`,
    totalCount > 1 && ` x ${totalCount}`,
    given.gift_additional_string && `, ${given.gift_additional_string}`,
  ];
  const earned = coin && name !== 'red_envelope' && weight ? coin * weight : 0;
  const liked = !is_free && likesCount ? likesCount * (shouldShowLikeTime(given) ? times : 1) : 0;
  return {
    text: parts.filter(Boolean).join(''),
    receiver,
    catnip: earned
      ? Strings.formatString(Strings.angelRadioView_catnip, oneDecimal(earned))
      : undefined,
    likes: liked ? Strings.formatString(Strings.angelRadioView_likesCount, liked) : undefined,
  };
}
