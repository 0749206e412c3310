/*
 * Lets members give presents and likes, lists the presents they own, and serves the drawings and
 * sounds of gifts. Giving goes through a fixed order: find the receiver, the present and the
 * place, refuse what is not allowed, take the payment, and only then use up the present, show it
 * and write it into the book. The same present can go to a live stream, a conversation, both or
 * neither, depending on the ids sent. Likes share the way into the stream through showIn, and
 * their pause is kept in freeLikes, in memory only.
 */
import type { contact as contactFamily } from '@/api/routes/contact';
import type { levels as levelsFamily } from '@/api/routes/levels';
import type { ApiRequest, Handler, HandlersFor } from '../http/ApiRequest';
import { Content } from '../http/Content';
import { drawing } from '../http/drawing';
import { givenGift, namesOf } from '../records/gift';
import { vipInfo } from '../records/levels';
import type { Member } from '../world/Member';
import { presentNamed, presents, worthOf } from '../world/presents';
import type { Room } from '../world/Rooms';
import { chatEnded, notThere, outOfReach, tooFewPearls } from '../world/refusals';
import type { Stream } from '../world/Streams';
import type { World } from '../world/World';
import { wordsFor } from '../world/words';
import { roomOnAir } from './roomOnAir';

/** The conversation that a present goes to, by the id sent with it. */
const roomOfPresent = ({ world, me, has, text }: ApiRequest): Room | undefined => {
  // The first of these ids that was sent decides, in this order. With none, the present belongs to
  // no conversation and no entry is written.
  const key = ['room_id', 'group_room_id', 'random_text_room_id'].find(has);
  return key ? world.rooms.of(me, text(key)) : undefined;
};

/** Likes may have raised the giver's VIP level. */
const vipNews = (world: World, me: Member) => ({ meta: vipInfo(world, me), levels_info: [] });

/**
 * Asks about the name that the giver sent, which belongs to a present that holds others, and not
 * about the present that came out of it.
 */
const isDrawn = (name: string) => Boolean(presentNamed(name)?.contents);

/** Answers the payment that the giver's device can show in the room. */
function showIn(world: World, stream: Stream, by: Member, given: Parameters<typeof givenGift>[2]) {
  // The marquee is only for loud presents, and those of administrators do not set it off. The
  // payment is recorded in either case.
  const { present } = given;
  const content = givenGift(world, stream, given);
  if (present.isLoud && !by.is_admin) world.events.emit('marquee', { stream, by, present });
  return world.streams.recordPayment(stream, { by, type: 'gift', content });
}

/** The pause between free likes, which raise a member's level. */
const LIKE_PAUSE_MS = 5_000;
/** When each member gave the last one there. */
const freeLikes = new WeakMap<Stream, Map<Member, number>>();

/**
 * Checks the pause and starts a new one in a single call, so it must be called once per like.
 * After a like at 10,000 ms, one at 14,000 is refused and one at 15,000 passes. A refused like
 * does not lengthen the pause.
 */
function mayLike({ clock }: World, stream: Stream, me: Member): boolean {
  const last = freeLikes.get(stream) ?? new Map<Member, number>();
  const now = clock.now();
  if (now - (last.get(me) ?? 0) < LIKE_PAUSE_MS) return false;
  // Map.set returns the map itself, so this line also stores a map that was just made for the
  // stream.
  freeLikes.set(stream, last.set(me, now));
  return true;
}

export const giving: Pick<
  HandlersFor<typeof contactFamily>,
  'givePresent' | 'giveStreamRoomLikes' | 'fetchFreeDailyPresent'
> = {
  givePresent: (request) => {
    const { world, me, partner, text, has, device } = request;
    const receiver = partner('other_user_id');
    // The present is only chosen here. It is used up by take, once nothing can refuse the request
    // any more and the price is paid.
    const { present, price, take } = world.gifts.choose(me, receiver, text('name'));
    const room = roomOfPresent(request);
    // Somebody else in the conversation may have blocked the giver.
    if (room && !room.members.includes(receiver)) throw outOfReach();
    // Only an id of a stream makes this a present on air. Without it there is no payment to show
    // and no VIP news in the answer.
    const stream = has('room_history_id') ? roomOnAir(request) : undefined;
    if (room?.endsAt && room.endsAt < world.clock.now()) throw chatEnded();
    // This stands behind the refusals above, so a closed chat or a receiver outside the room costs
    // no coins.
    const coin = world.wallet.pay(me, price);
    take();
    const given = { present, to: receiver, isRandom: isDrawn(text('name')) };
    const payment = stream && showIn(world, stream, me, given);
    const work = stream ? 'stream' : 'message';
    world.book.give(present, { work, from: me, to: receiver, stream });
    const worth = worthOf(present);
    // Only members of a clan earn activity, as much as the present is worth.
    const activity_amount = world.clans.of(me) ? worth : 0;
    const image = world.files.address(`/pictures/emoji/${present.emoji}.webp`);
    // The message shows the worth of the present, which is computed apart from the price that was
    // paid. The receiver is named only in a clan's room, where several members read along.
    const content = {
      present: { ...present, coin: worth, image },
      activity_amount,
      to: room?.kind === 'clan' ? receiver : undefined,
    };
    const entry = room && world.rooms.write(room, me, 'present', content, device);
    return {
      success: true,
      coin,
      g_level: me.g_level,
      activity_amount,
      name: present.name,
      payment,
      history: entry && { id: entry.id },
      vip_badge_info: stream && vipNews(world, me),
    };
  },
  giveStreamRoomLikes: (request) => {
    const { world, me, partner, number, flag } = request;
    // A free like counts as one, whatever amount was sent. Paid amounts are whole and not
    // negative: 2.7 becomes 2, and -3 becomes 0.
    const amount = flag('is_free_like') ? 1 : Math.max(0, Math.floor(number('amount')));
    const stream = roomOnAir(request);
    // A free like that comes too early is answered with success false instead of an error, and
    // nothing is written.
    if (flag('is_free_like') && !mayLike(world, stream, me)) return { success: false };
    let payment: number | undefined;
    const likes = { work: 'stream', from: me, to: stream.host, stream, likes: amount } as const;
    if (flag('is_free_like')) world.book.write(likes);
    else {
      // A paid amount that equals the cost of a pearl present is also shown in the room as that
      // present. Other amounts still cost pearls and reach the book, but give no payment to show.
      const present = presents.find((one) => one.category === 'pearl' && one.coin === amount);
      const given = present && { present, to: partner('other_user_id') };
      // The balance is checked before it is lowered, so pearls do not fall below zero here.
      if (me.pearl < amount) throw tooFewPearls();
      me.pearl -= amount;
      payment = given && showIn(world, stream, me, given);
      world.book.write({ ...likes, ...given });
    }
    return { success: true, payment, vip_badge_info: vipNews(world, me), pearl: me.pearl };
  },
  fetchFreeDailyPresent: ({ world, me }) => {
    const count = world.gifts.freeOf(me);
    const free = presents.find(({ category }) => category === 'free');
    // An empty object tells that no free present is left for now.
    if (!free || count === 0) return {};
    const { name, title, emoji } = free;
    const image = world.files.address(`/pictures/emoji/${emoji}.webp`);
    return { gift: { name, gift_name: wordsFor(me, title), image, count, ...namesOf(title) } };
  },
};

export const ownGifts: Pick<
  HandlersFor<typeof levelsFamily>,
  'myPresents' | 'fetchGashaponPresents' | 'fetchUpgradePresents'
> = {
  myPresents: ({ world, me }) =>
    world.gifts.ownOf(me).map(([name, amount]) => ({ name, amount, use_firebase_gift: '1' })),
  /** The contents of each present that holds others. */
  fetchGashaponPresents: () =>
    Object.fromEntries(
      presents.flatMap(({ name, category, contents }) =>
        contents
          ? [[name, Object.keys(contents).map((inside) => ({ name: inside, category }))]]
          : [],
      ),
    ),
  fetchUpgradePresents: ({ world, me }) => {
    world.events.emit('grown', { member: me });
    return {};
  },
};

/** How large gifts look and sound, by the name of the gift. */
export const giftFiles: Record<string, Handler> = {
  'GET /gifts/{name}.json': async ({ id }) => {
    // The drawings are loaded when a gift is asked for, not when the server starts.
    const { giftAnimation } = await import('../../assets/animations/gifts');
    const animation = giftAnimation(presentNamed(id)?.scene ?? '');
    if (!animation) throw notThere();
    return drawing(animation);
  },
  'GET /gifts/{name}.wav': async ({ id }) => {
    const [{ giftSounds }, { ring }] = await Promise.all([
      import('../../assets/giftSounds'),
      import('../../tools/sounds/bells'),
    ]);
    // The empty object lets an unknown name end in the same refusal as a present without a sound.
    const { sound } = presentNamed(id) ?? {};
    if (!sound) throw notThere();
    return new Content(Buffer.from(ring(giftSounds[sound])), 'audio/wav', 200, true);
  },
};
