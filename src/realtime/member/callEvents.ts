import { EventBus } from '@/core/EventBus';
import type { Id } from '@/core/session/state';
import type { Place, Stop } from '../database/Place';

export interface CallEvent {
  type: string;
  /** The call's id, or in a match the partner's. */
  rid?: Id;
  /** The call's id in the random text chat. */
  random_text_rid?: Id;
}

declare module '@/core/EventBus' {
  interface Events {
    /** A call rings for the member. Listeners load it by its id. */
    HasCall: { rid: Id; isRandomText: boolean };
    /** An action of the other side: "answer", "decline", "stop", "hangup" and others. */
    CallEvent: CallEvent;
  }
}

/** Takes call events out of the member's inbox, the waiting ones first. */
export const listenToCallEvents = (inbox: Place): Stop =>
  inbox.listenToAdded((value, key) => {
    inbox.child(key).remove();
    const event = value as CallEvent;
    if (event.type !== 'has_call') {
      EventBus.emit('CallEvent', event);
      return;
    }
    const rid = event.rid ?? event.random_text_rid;
    const isRandomText = event.random_text_rid !== undefined;
    if (rid !== undefined) EventBus.emit('HasCall', { rid, isRandomText });
  });
