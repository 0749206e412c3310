/*
 * Subscribes an open conversation's model to app-wide events and turns those that concern it into
 * calls on that model. Since the bus serves the whole app, most handlers first compare the event's
 * room or user with the model's. The subscriptions are made together for one model, and removed
 * together when the model changes or the component goes.
 */
import { useEffect, useEffectEvent } from 'react';
import { EventBus, type EventName, removeAll, type Subscription } from '@/core/EventBus';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { Room } from '@/models/Room';
import { afterAbsence } from '../../state/afterAbsence';
import { type ChatMessage, localKey } from './ChatMessage';
import { isSameRoom } from './ChatRoom';
import type { ChatroomViewModel } from './ChatroomViewModel';
import { clanNews, pairNews } from './entries';

declare module '@/core/EventBus' {
  interface Events {
    /** The member has liked somebody; the payload is how a conversation shows it. */
    likeUser: Omit<ChatMessage, '_id'> & { likedId?: Id };
  }
}

interface ChatNewsOptions {
  /** The partner was blocked elsewhere: there is nobody left to talk to. */
  close: () => void;
  onLiked: () => void;
}

/** Brings into an open conversation whatever happens in it. */
export function useChatNews(model: ChatroomViewModel, options: ChatNewsOptions): void {
  const { close, onLiked } = options;
  // Effect events let the subscriptions below reach the latest callbacks, so new functions from a
  // render do not cause a new subscription.
  const closed = useEffectEvent(close);
  const liked = useEffectEvent(onLiked);
  useEffect(() => {
    const listen = <N extends EventName>(...to: Parameters<typeof EventBus.addListener<N>>) =>
      EventBus.addListener(...to);
    // Reads the partner from the model at each event, so one who became known after the effect ran
    // is matched too.
    const isPartner = (id?: Id) => sameId(id, model.get().other?.id);
    const names = model.room.kind === 'clan' ? clanNews : pairNews;
    const subscriptions: Subscription[] = [
      ...names.map((name) =>
        listen(name, (news) => {
          // This comes first: news that the model does not take must neither mark a star like nor
          // be heard.
          if (!model.takes(news)) return;
          if (name === 'star_like') model.changeRoomCall({ likedByOther: true });
          model.hear(name, news);
        }),
      ),
      listen('ChatDelivery', ({ room, message }) => {
        if (isSameRoom(room, model.room)) model.hearDelivery(message);
      }),
      listen('recordListChanged', (change) => model.hearCall(change)),
      listen('read_status', ({ room_id, read_status }) => {
        if (read_status && sameId(room_id, model.room.id)) model.hearRead();
      }),
      ...(['userStateChanged', 'groupRoomStateChanged'] as const).map((name) =>
        listen(name, ({ roomId, value }) => {
          if (sameId(roomId, model.room.id)) model.changeState(value);
        }),
      ),
      listen('blocked_notify', (blocker) => {
        if (isPartner(blocker)) model.changeState(Room.State.BeUnfriended);
      }),
      listen('blockUserChanged', (blocked) => {
        if (isPartner(blocked)) closed();
      }),
      listen('likeUser', ({ likedId, ...like }) => {
        // A like without `likedId` counts for this conversation. With partner 7, a like for 9 is
        // dropped.
        if (likedId !== undefined && !isPartner(likedId)) return;
        model.changeRoomCall({ liked: true });
        // The payload carries no `_id`, so the entry gets a local key before it joins the
        // conversation.
        model.add({ ...like, _id: localKey() });
        liked();
      }),
      listen('updateRoomList', () => model.messages.refetch()),
      afterAbsence(() => {
        model.messages.refetch();
        model.clearUnreadCount();
      }),
    ];
    return () => removeAll(subscriptions);
  }, [model]);
}
