import { getCategoryText } from '@/core/config/categories';
import { commafy, shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { DefaultTabs, type RoomGift, shouldShowLikeTime } from '../../gifts/giftRules';
import type { RoomMessage } from '../ChatLine';
import { NAME } from './nameMark';

interface GiftLine {
  /** Has `NAME` in place of the receiver's name. */
  text: string;
  receiver: string;
  /** The host's earnings. */
  catnip?: string;
  likes?: string;
}

const oneDecimal = (value: number) => String(Math.round(value * 10) / 10);

/** The gift's name in the conversation. */
function labelOf(gift: RoomGift): string {
  if (gift.is_free) return getCategoryText(gift) ?? gift.gift_name ?? '';
  if (gift.category === DefaultTabs.Pearl) return Strings.pearlGiftMessage;
  return gift.update_text || getCategoryText(gift) || gift.gift_name || '';
}

/** The text for a gift, or several in a row. `weight` is the host's catnip for each can. */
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
    // In languages with spaces the template already has one.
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
