/*
 * Spreads word of gifts beyond the room by two routes: a marquee request to the service, and log
 * events for gifts of at least BIG coins. On the giving side, tellOthers may take both routes for
 * the same gift. On the receiving side, noteBigGift starts from a room message and only logs.
 */
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { FootprintLogger } from '@/core/tracking/FootprintLogger';
import { shortName } from '@/core/wording';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { RoomMessage } from '../../messages/ChatLine';
import type { LiveRoom } from '../../room/Room';
import type { Receiver } from '../createGifts';
import type { RoomGift } from '../giftRules';

/** From this price on, gifts are reported to the staff. */
const BIG = 1_000;

async function sendGiftMarquee(room: LiveRoom, gift: RoomGift): Promise<void> {
  // The request carries this language as favor_language, so a member without one sends no marquee.
  const favor_language = session.user?.favorLanguages?.[0];
  if (!favor_language) return;
  const { gift_name, coin, image } = gift;
  await ApiClient.sharedInstance().sendRadioGiftMarquee({
    ...room.messages.payload().user,
    id_token: await FirebaseManager.sharedInstance().getIdToken(),
    room_id: room.about.get().roomHistoryId ?? '',
    stremer_name: shortName(room.host.name),
    gift_name,
    gift_price: coin,
    gift_image: image,
    favor_language,
  });
}

/** Announces some gifts outside the room. */
export function tellOthers(room: LiveRoom, gift: RoomGift, { name }: Receiver): void {
  const { gift_name, coin = 0, broadcast } = gift;
  // The price plays no part here, so a cheap broadcast gift is announced too. The request isn't
  // awaited, and the log below doesn't depend on it.
  if (broadcast && !session.user?.isAdmin) quietly(() => sendGiftMarquee(room, gift));
  if (coin < BIG) return;
  const text = `${name}（${gift_name} ${coin} ${room.host.name}'s room）`;
  FootprintLogger.logEvent('SendBigGift', text);
}

/** Reports a big gift that the host receives. */
export function noteBigGift({ gift, user }: RoomMessage): void {
  // A gift of 999 coins ends here, one of 1000 is reported.
  if (!gift || gift.coin < BIG) return;
  const text = `${gift.gift_name}-${gift.coin}（${user?.name}）`;
  FootprintLogger.logStreamerEvent(FootprintLogger.Events.GetBigGift, text);
}
