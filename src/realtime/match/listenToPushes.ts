import { EventBus, type EventName, type Events } from '@/core/EventBus';
import { type Id, session } from '@/core/session/state';
import type { MemberJson } from '@/models/MemberJson';
import { RoomHistory } from '@/models/RoomHistory';
import type { ChatNews, ClanNews, Json, MatchNews } from './events';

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

    message: ChatNews;
    audio_message: ChatNews;
    picture_message: ChatNews;
    gift_message: ChatNews;
    present_message: ChatNews;
    star_like: ChatNews;
    read_status: { room_id?: Id; read_status?: boolean } & Json;
    group_room_message: ClanNews;
    group_room_gift_message: ClanNews;
    group_room_present_message: ClanNews;
    group_room_donation: ClanNews;

    /** A change of a call, as `CallEvent` tells those of the database. */
    SocketCallEvent: { type: string; rid: Id };
    /** Who has blocked the member. */
    blocked_notify: Id;
    spotlight_report: undefined;
    /** Live hosts worth a look, for the members of one region. */
    onlineBroadcast: {
      payload?: { region_id?: number; message?: string; room_items?: MemberJson[] };
    };
  }
}

type Payload = { success?: boolean };
const always = () => true;
const successful = ({ success }: Payload) => success === true;

interface Push {
  event: EventName;
  /** Whether the service is told that the push has arrived; nothing says never. */
  answers?: (payload: Payload) => boolean;
  /** Lays this over the payload. */
  more?: object;
}

const { GroupType } = RoomHistory;

/** What the match server pushes by itself, and the event under which the app hears it. */
const pushes: Record<string, Push> = {
  match: { event: 'match', answers: always },
  decide: { event: 'decide', answers: successful },
  challenge: { event: 'challenge', answers: successful },
  search_hint: { event: 'searchHint' },
  hangup: { event: 'hangup' },
  radar_dialog: { event: 'radar_dialog' },
  message: { event: 'message' },
  audio_message: { event: 'audio_message' },
  picture_message: { event: 'picture_message' },
  gift_message: { event: 'gift_message' },
  present_message: { event: 'present_message' },
  star_like: { event: 'star_like' },
  read_status: { event: 'read_status' },
  group_room_message: { event: 'group_room_message', more: { type: GroupType.message } },
  group_room_gift_message: { event: 'group_room_gift_message', more: { type: GroupType.gift } },
  group_room_present_message: {
    event: 'group_room_present_message',
    more: { type: GroupType.present },
  },
  group_donate: { event: 'group_room_donation', more: { type: GroupType.donation } },
  call_event: { event: 'SocketCallEvent' },
  online_broadcast: { event: 'onlineBroadcast' },
};

type Answer = (text?: string) => void;
type On = (name: string, heard: (payload: never, answer?: Answer) => void) => void;

/** Passes on what the match server pushes. */
export function listenToPushes(on: On): void {
  for (const [name, { event, answers, more }] of Object.entries(pushes)) {
    on(name, (payload: Payload, answer) => {
      EventBus.forward(event, more ? { ...payload, ...more } : payload);
      if (answers?.(payload)) answer?.();
    });
  }
  on('blocked_notify', ({ blocker }: { blocker: Events['blocked_notify'] }) => {
    session.user?.setBlockedList(blocker);
    EventBus.emit('blocked_notify', blocker);
  });
  on('spotlight_report', () => EventBus.emit('spotlight_report'));
}
