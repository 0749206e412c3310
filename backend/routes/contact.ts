import type { contact as family } from '@/api/routes/contact';
import { LONGEST_INTRO } from '@/models/lengths';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { postRecord } from '../records/post';
import { roomRecord } from '../records/room';
import type { Member } from '../world/Member';
import { mayMeet, refuseApart } from '../world/meeting';
import { Refusal } from '../world/Refusal';
import type { Room } from '../world/Rooms';
import { unreadable } from '../world/refusals';
import { spendWave } from '../world/waves';
import { giving } from './gifts';
import { takeDailyPick } from './topPicks';

/** The conversation with a member, opened when there is none. With a paid host it is a paid one, whoever begins. */
function roomWith({ world, me }: ApiRequest, other: Member): Room {
  if (other === me) throw unreadable();
  refuseApart(world, me, other);
  const host = [other, me].find(({ is_angel }) => is_angel);
  return (
    world.rooms.between(me, other) ?? world.rooms.create('professional', [me, other], { host })
  );
}

export const contact: HandlersFor<typeof family> = {
  sendLike: (request) => {
    const { world, me, other, text, flag, device } = request;
    const isFree =
      other.is_star_like_free ||
      world.relations.has('like', other, me) ||
      (flag('daily_pick') && takeDailyPick(world, me, other));
    if (!isFree && me.likes_count <= 0)
      throw new Refusal({
        en: 'You have no hellos left today.',
        zh: '今天的打招呼次數用完了。',
        ko: '오늘 보낼 수 있는 인사를 모두 썼어요.',
      });
    const room = roomWith(request, other);
    if (!isFree) spendWave(world, me);
    world.relations.set('like', me, other);
    const words = text('message');
    const message = words && words !== 'null' ? words : undefined;
    const { id } = world.rooms.write(room, me, 'like', { message }, device);
    return { likes_count: me.likes_count, history: { id } };
  },
  professionsUnlock: ({ world, me, other }) => {
    refuseApart(world, me, other);
    if (!world.relations.has('unlock', me, other)) {
      world.wallet.pay(me, other.profile_unlock_price);
      world.relations.set('unlock', me, other);
    }
    return { coin: me.coin };
  },
  professionsReport: ({ world, me, other }) => {
    world.relations.report(me, [other]);
    return { success: me !== other };
  },
  fetchProfessionsArticles: ({ world, me, other, page }) => ({
    data: page(
      world.forum.posts
        .filter(({ author }) => author === other && mayMeet(world, me, author))
        .sort((a, b) => b.at - a.at),
      20,
    ).map((post) => postRecord(world, post, me)),
    meta: {},
  }),

  dialProfession: (request) =>
    roomRecord(request.world, roomWith(request, request.other), request.me),
  dialFreeProfession: (request) => {
    const { world, me, id, text, has } = request;
    // A host who opens a live room dials the service itself; the call that follows starts the room.
    if (has('stream_title') || !world.members.withId(id)) {
      const studio = world.rooms.create('studio', [me], {
        topic: text('stream_title', LONGEST_INTRO),
      });
      return roomRecord(world, studio, me);
    }
    refuseApart(world, me, request.other);
    const stream = world.streams.of(request.other);
    return stream
      ? { peep_roomname: stream.roomname, peep_room_history_id: stream.id }
      : roomRecord(world, roomWith(request, request.other), me);
  },

  ...giving,
};
