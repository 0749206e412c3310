/*
 * Translates events of the app's bus into calls on one conversation's model. The room's kind is
 * read once and picks the clan or pair variant of two events, while the partner is looked up anew
 * for each event. Most handlers first compare an id, because the bus also carries events of other
 * conversations. The subscriptions are returned so that the caller can end them.
 */
import { EventBus, type EventName, type Subscription } from '@/core/EventBus';
import { sameId } from '@/core/sameId';
import { equalMe } from '@/core/session/member';
import type { Id } from '@/core/session/state';
import { Room } from '@/models/Room';
import type { ChatroomViewModel } from '../ChatroomViewModel';
import { type ChatMessage, nameFor } from './ChatMessage';

/**
 * The payload has no `_id`, since the listener below makes one from the entry's `id`.
 */
declare module '@/core/EventBus' {
  interface Events {
    /** The member has liked somebody; the payload is how a conversation shows it. */
    likeUser: Omit<ChatMessage, '_id'> & { likedId?: Id };
  }
}

/** Passes all events of a conversation to its model. */
export function listenTo(model: ChatroomViewModel): Subscription[] {
  // The type parameter ties each event's name to the payload of its listener.
  const listen = <N extends EventName>(...to: Parameters<typeof EventBus.addListener<N>>) =>
    EventBus.addListener(...to);
  const isPartner = (id?: Id) => sameId(id, model.get().other?.id);
  const isClan = model.room.kind === 'clan';
  return [
    listen(isClan ? 'clanEntry' : 'pairEntry', (news) => {
      // This comes first, so that news the model does not take changes neither the likes nor the
      // entries.
      if (!model.takes(news)) return;
      const like = equalMe(news.user) ? { liked: true } : { likedByOther: true };
      if (news.kind === 'like') model.changeRoomCall(like);
      model.hear(news);
    }),
    listen('recordListChanged', (change) => model.hearCall(change)),
    listen('read_status', ({ room_id, read_status }) => {
      if (read_status && sameId(room_id, model.room.id)) model.hearRead();
    }),
    listen(isClan ? 'groupRoomStateChanged' : 'userStateChanged', ({ roomId, value }) => {
      // The conversation with somebody whom the member has blocked closes.
      if (sameId(roomId, model.room.id)) model.changeState(value);
    }),
    listen('blocked_notify', (blocker) => {
      if (isPartner(blocker)) model.changeState(Room.State.BeUnfriended);
    }),
    listen('MemberLeft', ({ id }) => {
      if (isPartner(id)) model.changeState(Room.State.Left);
    }),
    // In a clan the talk goes on without them.
    listen('blockUserChanged', (id) => isClan && model.leaveOut(id)),
    listen('likeUser', ({ likedId, ...like }) => {
      // A like that names nobody is accepted here; one for member 7 is dropped when the partner is
      // 5.
      if (likedId !== undefined && !isPartner(likedId)) return;
      model.changeRoomCall({ liked: true });
      model.add({ ...like, _id: nameFor(like.id) });
    }),
    listen('updateRoomList', () => model.renew()),
  ];
}
