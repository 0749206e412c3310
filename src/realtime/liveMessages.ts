export interface LiveMessage {
  /**
   * The permitted senders: a `member` who is not barred in the room, only its `host` and administrators, `anybody`
   * there, or the service. Messages of the `app` are local and never sent.
   */
  from: 'member' | 'host' | 'anybody' | 'service' | 'app';
  /** When it appears in the chat: at once, when another part of the room adds it, or never. */
  line: 'now' | 'later' | 'never';
  /** The sender sees it only when the room sends it back. */
  comesBack?: true;
}

const said = { from: 'member', line: 'now' } as const;
const shown = { from: 'host', line: 'now' } as const;
const done = { ...said, comesBack: true } as const;
const noticed = { from: 'service', line: 'now' } as const;
const played = { from: 'service', line: 'never' } as const;
const own = { from: 'app', line: 'now' } as const;

/**
 * All types of live-room messages, by their names in transit. The service accepts, and the app sends and reads, only
 * these.
 */
export const liveMessages = {
  message: said,
  Picture: shown,
  store_message: shown,
  /** A hit on the monster. */
  monster: said,
  BulletComment: { from: 'member', line: 'never' },
  join: done,
  follow: done,
  like_this: done,
  /** Appears when no more of the same follow. */
  gift: { from: 'anybody', line: 'later' },

  CampaignPromotion: noticed,
  Game: noticed,
  monster_notification_prepare: noticed,
  monster_notification_start: noticed,
  stream_room_pk_notification_start: noticed,
  stream_room_pk_notification_end: noticed,
  stream_room_pk_notification_leave: played,
  gift_marquee: played,
  game_marquee: played,
  redEnvolope_marquee: played,
  monster_last_hit_marquee: played,
  monster_high_attack_marquee: played,
  monster_report: played,
  /** The last gift of its kind was given. */
  g_ban_last_hit: played,

  IntroMessage: own,
  Welcome: own,
  FollowHint: own,
  ShareStreaming: own,
  ShareStreamingLink: own,
} as const satisfies Record<string, LiveMessage>;

type Kinds = typeof liveMessages;
export type MessageType = keyof Kinds;
type Where<K extends Partial<LiveMessage>> = {
  [T in MessageType]: Kinds[T] extends K ? T : never;
}[MessageType];

/** Messages of members, messages of the service, and those in the chat. */
export type MemberMessage = Where<{ from: 'member' | 'host' | 'anybody' }>;
/** The members' messages that their sender sees at once. */
export type SaidMessage = Exclude<MemberMessage, Where<{ comesBack: true }>>;
export type ServiceMessage = Where<{ from: 'service' }>;
export type LineType = Where<{ line: 'now' | 'later' }>;

/** The properties of a message type; undefined for unknown ones, such as those of a later version. */
export const liveMessage = (type: unknown): LiveMessage | undefined =>
  typeof type === 'string' && Object.hasOwn(liveMessages, type)
    ? liveMessages[type as MessageType]
    : undefined;

/** The sender's rights in the room. */
interface Sender {
  /** The room's host, or an administrator. */
  leads: boolean;
  isBarred: boolean;
}

export function maySend({ from }: LiveMessage, { leads, isBarred }: Sender): boolean {
  if (from === 'anybody') return true;
  return !isBarred && (from === 'member' || (from === 'host' && leads));
}

/** The limit of the text field. */
const longestLine = ({ leads }: Pick<Sender, 'leads'>) => (leads ? 2_000 : 50);
/** The app's own phrases contain a member's name and prize. */
const LONGEST_PHRASE = 100;

/** Whether a text can have been written in the app. */
export const isLine = (text: unknown, sender: Pick<Sender, 'leads'>): text is string =>
  typeof text === 'string' && text.length <= Math.max(longestLine(sender), LONGEST_PHRASE);
