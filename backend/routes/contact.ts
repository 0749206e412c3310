import type { contact as family } from '@/api/routes/contact';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { EXPERIENCE_CANS, vipLevelOf } from '../records/levels';
import { postRecord } from '../records/post';
import { roomRecord } from '../records/room';
import type { Member } from '../world/Member';
import { presentNamed } from '../world/presents';
import { Refusal } from '../world/Refusal';
import type { Room } from '../world/Rooms';
import { accepted } from './accepted';
import { LONGEST_INTRO } from './lengths';

const BARRED = 2004;

/** The conversation with a member, opened when there is none. A paid host gets a paid one. */
function roomWith({ world, me }: ApiRequest, other: Member): Room {
  if (other === me) throw new Refusal('You cannot call yourself.');
  if (world.relations.has('block', other, me)) {
    throw new Refusal('This member cannot be reached.', BARRED);
  }
  const host = other.is_angel ? other : undefined;
  return (
    world.rooms.between(me, other) ?? world.rooms.create('professional', [me, other], { host })
  );
}

/** The one place where a present goes, by the id that came with it. */
const roomOfPresent = ({ world, me, has, text }: ApiRequest): Room | undefined => {
  const key = ['room_id', 'group_room_id', 'random_text_room_id'].find(has);
  return key ? world.rooms.of(me, text(key)) : undefined;
};

export const contact: HandlersFor<typeof family> = {
  sendLike: (request) => {
    const { world, me, other, text, device } = request;
    // A phone that has missed the answer asks again.
    if (world.relations.has('like', me, other)) return { likes_count: me.likes_count };
    const isFree = other.is_star_like_free || world.relations.has('like', other, me);
    if (!isFree && me.likes_count <= 0) throw new Refusal('You have no hellos left today.');
    const room = roomWith(request, other);
    if (!isFree) me.likes_count -= 1;
    world.relations.set('like', me, other);
    const words = text('message');
    const message = words && words !== 'null' ? words : undefined;
    world.rooms.write(room, me, 'like', { message }, device);
    return { likes_count: me.likes_count };
  },
  professionsUnlock: ({ world, me, other }) => {
    if (!world.relations.has('unlock', me, other)) {
      world.wallet.pay(me, other.profile_unlock_price);
      world.relations.set('unlock', me, other);
    }
    return { coin: me.coin };
  },
  professionsReport: ({ me, other }) => ({ success: me !== other }),
  fetchProfessionsArticles: ({ world, me, other, page }) => ({
    data: page(world.forum.posts.filter(({ author }) => author === other).reverse(), 20).map(
      (post) => postRecord(world, post, me),
    ),
    meta: {},
  }),

  dialProfession: (request) =>
    roomRecord(request.world, roomWith(request, request.other), request.me),
  dialFreeProfession: (request) => {
    const { world, me, id, line, has } = request;
    // A host who opens a live room dials the service itself; the call that follows starts the room.
    if (has('stream_title') || !world.members.withId(id)) {
      const studio = world.rooms.create('studio', [me], {
        topic: line('stream_title', LONGEST_INTRO),
      });
      return roomRecord(world, studio, me);
    }
    const stream = world.streams.of(request.other);
    return stream
      ? { peep_roomname: stream.roomname, peep_room_history_id: stream.id }
      : roomRecord(world, roomWith(request, request.other), me);
  },

  givePresent: (request) => {
    const { world, me, member, text, has, device } = request;
    const present = presentNamed(text('name'));
    if (!present) throw new Refusal('This present does not exist.');
    const receiver = member('other_user_id');
    const room = roomOfPresent(request);
    const coin = world.wallet.pay(me, present.coin);
    world.wallet.earn(receiver, has('room_history_id') ? 'stream' : 'message', present.coin, {
      from: me,
    });
    const activity_amount = world.clans.addActivity(me, present.coin);
    if (room) {
      const image = world.files.address(`/pictures/emoji/${present.emoji}.png`);
      const content = {
        present: { ...present, image },
        activity_amount,
        // In a clan nobody could tell for whom it is.
        message: room.kind === 'clan' ? `For ${receiver.name}: ${present.gift_name}` : undefined,
      };
      world.rooms.write(room, me, 'present', content, device);
    }
    me.spent += present.coin;
    me.g_level = Math.max(me.g_level, 1 + Math.floor(me.spent / EXPERIENCE_CANS));
    return { success: true, coin, g_level: me.g_level, activity_amount, name: present.name };
  },
  giveStreamRoomLikes: ({ world, me, number, flag, text }) => {
    const amount = Math.max(0, number('amount'));
    const stream = world.streams.withId(text('room_history_id'));
    if (!flag('is_free_like')) {
      if (me.pearl < amount) throw new Refusal('You have insufficient pearls');
      me.pearl -= amount;
    }
    stream.likes += amount;
    me.sent_likes += amount;
    me.vip_badge_level = Math.max(me.vip_badge_level, vipLevelOf(me.sent_likes));
    world.events.emit('streamLiked', { stream });
    return { success: true, pearl: me.pearl };
  },
  fetchFreeDailyPresent: accepted,
};
