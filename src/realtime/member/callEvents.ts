import { EventBus } from '@/core/EventBus';
import type { Id } from '@/core/session/state';
import type { Place, Stop } from '../database/Place';

export interface CallEvent {
  type: string;
  /** The call's id; for a match, the mate's. */
  rid?: Id;
  /** The call's id when it comes from the random text chat. */
  random_text_rid?: Id;
}

declare module '@/core/EventBus' {
  interface Events {
    /** A call rings for the member; whoever presents calls loads it by its id. */
    HasCall: { rid: Id; isRandomText: boolean };
    /** The other side of a call has done something: "answer", "decline", "stop", "hangup" and the like. */
    CallEvent: CallEvent;
  }
}

/** Takes the signals of calls out of the member's inbox, those that waited there first. */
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
