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
    /** The match with this id has been hung up. */
    hangup: { id: Id };
    /** The place in the line and the seconds that are left. */
    searchHint: { second: number; number: number; lineupText?: string };
    radar_dialog: {
      image_type: string;
      title?: string;
      desc?: string;
      action?: string;
      text?: string;
    };

    /** Something new stands in a conversation of two, or in a clan's. */
    pairEntry: ChatNews;
    clanEntry: ChatNews;
    read_status: { room_id?: Id; read_status?: boolean } & Json;

    /** A change of a call, as `CallEvent` tells those of the database. */
    SocketCallEvent: { type: string; rid: Id };
    /** Who has blocked the member. */
    blocked_notify: Id;
    spotlight_report: undefined;
    /** Live hosts worth a look, for the members of one region. */
    onlineBroadcast: {
      payload?: { region_id?: number; message?: string; room_items?: MemberJson[] };
    };
    /** So many cans nobody has drawn from a red envelope of the member's, who has them back. */
    redEnvelopeReturned: { cans: number };
  }
}

/** What the match server pushes beside new entries, and the event under which the app hears it. */
const pushes: Record<string, EventName> = {
  match: 'match',
  decide: 'decide',
  challenge: 'challenge',
  search_hint: 'searchHint',
  hangup: 'hangup',
  radar_dialog: 'radar_dialog',
  read_status: 'read_status',
  call_event: 'SocketCallEvent',
  online_broadcast: 'onlineBroadcast',
  red_envelope_returned: 'redEnvelopeReturned',
};

type Answer = (text?: string) => void;
type On = (name: string, heard: (payload: never, answer?: Answer) => void) => void;

/** Passes on what the match server pushes. What the server wants an answer to, it pushes again until it has one. */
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
