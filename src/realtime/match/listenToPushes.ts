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

type Payload = { success?: boolean };
const always = () => true;
const successful = ({ success }: Payload) => success === true;

interface Push {
  event: EventName;
  /** Whether the service is told that the push has arrived; nothing says never. */
  answers?: (payload: Payload) => boolean;
}

/** What the match server pushes beside new entries, and the event under which the app hears it. */
const pushes: Record<string, Push> = {
  match: { event: 'match', answers: always },
  decide: { event: 'decide', answers: successful },
  challenge: { event: 'challenge', answers: successful },
  search_hint: { event: 'searchHint' },
  hangup: { event: 'hangup' },
  radar_dialog: { event: 'radar_dialog' },
  read_status: { event: 'read_status' },
  call_event: { event: 'SocketCallEvent' },
  online_broadcast: { event: 'onlineBroadcast' },
  red_envelope_returned: { event: 'redEnvelopeReturned' },
};

type Answer = (text?: string) => void;
type On = (name: string, heard: (payload: never, answer?: Answer) => void) => void;

/** Passes on what the match server pushes. */
export function listenToPushes(on: On): void {
  for (const [name, { event, answers }] of Object.entries(pushes)) {
    on(name, (payload: Payload, answer) => {
      EventBus.forward(event, payload);
      if (answers?.(payload)) answer?.();
    });
  }
  for (const [news, kind] of entryNews('pair'))
    on(news, (entry: Json) => EventBus.emit('pairEntry', { ...entry, kind }));
  for (const [news, kind] of entryNews('clan'))
    on(news, (entry: Json) => EventBus.emit('clanEntry', { ...entry, kind }));
  on('blocked_notify', ({ blocker }: { blocker: Events['blocked_notify'] }) => {
    session.user?.setBlockedList(blocker);
    EventBus.emit('blocked_notify', blocker);
  });
  on('spotlight_report', () => EventBus.emit('spotlight_report'));
}
