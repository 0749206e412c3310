import { EventBus, type EventName, type Events } from '@/core/EventBus';
import { type Id, session } from '@/core/session/state';
import { entryNews } from '@/models/entryKinds';
import type { MemberJson } from '@/models/MemberJson';
import type { ChatNews, Json, MatchNews } from './events';

declare module '@/core/EventBus' {
  interface Events {
    match: MatchNews;
    decide: MatchNews;
    challenge: MatchNews & { result?: Json };
    /** The partner has ended the match with this id. */
    hangup: { id: Id };
    /** The position in the queue, and the remaining seconds. */
    searchHint: { second: number; number: number; lineupText?: string };
    radar_dialog: {
      image_type: string;
      title?: string;
      desc?: string;
      action?: string;
      text?: string;
    };

    /** A new entry in a chat with one member, or in a clan's. */
    pairEntry: ChatNews;
    clanEntry: ChatNews;
    read_status: { room_id?: Id; read_status?: boolean } & Json;

    /** A change of a call; `CallEvent` reports those from the database. */
    SocketCallEvent: { type: string; rid: Id };
    /** The one who blocked the member. */
    blocked_notify: Id;
    /** Somebody whom the member has blocked on another phone. */
    BlockedElsewhere: { id: Id };
    UnblockedElsewhere: { id: Id };
    /** Somebody with whom the member has written has deleted the account. */
    MemberLeft: { id: Id };
    spotlight_report: undefined;
    /** Recommended live hosts, for one region. */
    onlineBroadcast: {
      payload?: { region_id?: number; message?: string; room_items?: MemberJson[] };
    };
    /** The cans left in one of the member's red envelopes, which they get back. */
    redEnvelopeReturned: { cans: number };
  }
}

/** The match server's messages other than new chat entries, with the app's events for them. */
const pushes: Record<string, EventName> = {
  match: 'match',
  decide: 'decide',
  challenge: 'challenge',
  search_hint: 'searchHint',
  hangup: 'hangup',
  radar_dialog: 'radar_dialog',
  read_status: 'read_status',
  blocked_elsewhere: 'BlockedElsewhere',
  unblocked_elsewhere: 'UnblockedElsewhere',
  member_left: 'MemberLeft',
  call_event: 'SocketCallEvent',
  online_broadcast: 'onlineBroadcast',
  red_envelope_returned: 'redEnvelopeReturned',
};

type Answer = (text?: string) => void;
type On = (name: string, heard: (payload: never, answer?: Answer) => void) => void;

/** Passes on the match server's messages. Those that need an answer are repeated until they get one. */
export function listenToPushes(on: On): void {
  function hear<Payload>(name: string, heard: (payload: Payload) => void) {
    on(name, (payload: Payload, answer) => {
      heard(payload);
      answer?.();
    });
  }
  for (const [name, event] of Object.entries(pushes))
    hear(name, (payload) => EventBus.forward(event, payload));
  for (const [news, kind] of entryNews('pair'))
    hear(news, (entry: Json) => EventBus.emit('pairEntry', { ...entry, kind }));
  for (const [news, kind] of entryNews('clan'))
    hear(news, (entry: Json) => EventBus.emit('clanEntry', { ...entry, kind }));
  hear('blocked_notify', ({ blocker }: { blocker: Events['blocked_notify'] }) => {
    session.user?.setBlockedList(blocker);
    EventBus.emit('blocked_notify', blocker);
  });
  hear('spotlight_report', () => EventBus.emit('spotlight_report'));
}
