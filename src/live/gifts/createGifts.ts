import { ServerError } from '@/api/ServerError';
import { isBlocked } from '@/core/blocked';
import { createSlice } from '@/core/createSlice';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { changeUser, updateUserCoin, updateUserPearl } from '@/core/session/member';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { GiftInfo, GiftRanking } from '@/realtime/room/RoomNode';
import { tellUngiven } from '@/ui/dialogs/tellUngiven';
import type { RoomMessage } from '../messages/ChatLine';
import type { LiveRoom } from '../room/Room';
import type { RoomGift } from './giftRules';
import { createOffer } from './state/createOffer';
import { createRuns } from './state/createRuns';
import { shownGift } from './state/drawn';
import { type Given, payGift, priceOf, TooFewPearls } from './state/payGift';
import { noteBigGift, tellOthers } from './state/tellOthers';
import { renewStock, takeFromStock } from './stock';

declare module '../room/Room' {
  interface RoomParts {
    gifts: ReturnType<typeof createGifts>;
  }
}

declare module '@/core/EventBus' {
  interface Events {
    /** A gift has changed the VIP level. */
    VipLevelMoved: { meta?: unknown; levels_info?: unknown };
  }
}

/** A gift's receiver, on a seat or anywhere in the room. */
export interface Receiver {
  id: Id;
  name?: string;
  avatar?: string;
  /** True for a man. */
  gender?: boolean;
}

interface Totals {
  /** The host's earnings in this stream, and before it. */
  giftCount: number;
  catnipOriginal: number;
  giftRanking: readonly GiftRanking[];
  giftReceivers: NonNullable<GiftInfo['gift_receivers']>;
}

const TOTALS_MS = 2_000;

/** The room's gifts: sending, totals, and the listeners that play them. */
export function createGifts(room: LiveRoom) {
  const totals = createSlice<Totals>({
    giftCount: 0,
    catnipOriginal: 0,
    giftRanking: [],
    giftReceivers: {},
  });
  const { messages } = room;
  const players: ((message: RoomMessage, run: number) => void)[] = [];
  /** Members who have given something get no more reminders. */
  const given = createSlice({ hasSentGift: false });
  const run = createRuns(room, (last, totalCount) => messages.append({ ...last, totalCount }));

  function play(message: RoomMessage) {
    const count = run(message);
    for (const react of players) react(message, count);
  }
  messages.play('gift', play);
  if (room.isHost) messages.play('gift', noteBigGift);

  function count(info: GiftInfo & { catnip_original?: number }) {
    const { catnip_earned = 0, gift_receivers, ranking = [], catnip_original } = info;
    // With receivers listed, only the host's own share counts.
    const earned = gift_receivers
      ? (gift_receivers[String(room.host.id)]?.count ?? 0)
      : catnip_earned;
    totals.change({
      giftCount: earned,
      giftRanking: Object.values(ranking).filter(({ user }) => !isBlocked(user?.id)),
      giftReceivers: gift_receivers ?? {},
      ...(catnip_original !== undefined && { catnipOriginal: catnip_original }),
    });
  }
  const countSoon = room.throttled<GiftInfo | undefined>(TOTALS_MS, count);
  let newest: GiftInfo | undefined;
  room.hear({
    RadioRoomGiftInfo(info) {
      newest = info;
      countSoon(info);
    },
  });
  // The summary of a stream also names what was given in its last seconds.
  room.keep({ remove: () => newest && count(newest) });

  const host = (): Receiver => {
    const { id = '', name, gender, profilePicture } = room.about.get().user;
    return { id, name, gender, avatar: profilePicture?.thumb?.url };
  };

  function takeOver(gift: RoomGift, { coin, pearl, g_level, vip_badge_info }: Given) {
    room.spentCredit += priceOf(gift);
    if (pearl !== undefined) updateUserPearl(pearl);
    if (coin !== undefined && !gift.is_free) updateUserCoin(coin);
    if (g_level !== undefined) changeUser({ gLevel: g_level });
    if (vip_badge_info) EventBus.emit('VipLevelMoved', vip_badge_info);
  }

  /** Announces a gift that is already paid. */
  function announce(gift: RoomGift, payment?: Id, receiver: Receiver = host()) {
    const { id, name, avatar = '' } = receiver;
    // Red envelopes have no receiver.
    const receiveUser = gift.name !== 'red_envelope' && {
      id,
      name,
      avatar,
      vLevel: 0,
      gLevel: 0,
      donatorsRanking: 0,
    };
    messages.say({
      type: 'gift',
      // What the member owns brings the host nothing.
      gift: { ...gift, coin: (!gift.isPersonalPresent && gift.coin) || 0 },
      payment,
      ...(receiveUser && { receiveUser }),
    });
    if (gift.name !== 'red_envelope') tellOthers(room, gift, receiver);
    given.change({ hasSentGift: true });
  }

  return {
    totals,
    given,
    offer: createOffer(room),
    host,
    /** Runs for each gift that the member may see, also their own; `run` counts equal ones. */
    onGift: (react: (message: RoomMessage, run: number) => void) => void players.push(react),
    announce,

    /** Answers whether the gift was taken. Tells the member of failures. */
    async sendGift(gift: RoomGift, receiver?: Receiver): Promise<boolean> {
      function take(given: Given) {
        takeFromStock(gift);
        takeOver(gift, given);
        announce(shownGift(gift, given.name), given.payment, receiver);
      }
      function arrive(given: Given) {
        take(given);
        // It may have been counted without this gift since.
        renewStock(gift);
      }
      let answer: Given;
      try {
        const { roomHistoryId = '' } = room.about.get();
        const to = receiver?.id ?? room.host.id ?? '';
        answer = await payGift(gift, { to, room_history_id: roomHistoryId, arrive });
        if (!answer.success) throw new ServerError({ message: Strings.tryAgainLater });
      } catch (error) {
        if (error instanceof TooFewPearls) {
          room.handleShowAppHint({ text: error.message });
          return false;
        }
        // Another phone may have spent the pearls.
        if (gift.pearl) quietly(renewUser);
        void tellUngiven(error, room.navigator);
        return false;
      }
      // The gift is paid: later failures must not lead to a second payment.
      take(answer);
      return true;
    },
  };
}
