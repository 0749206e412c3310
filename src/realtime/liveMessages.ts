export interface LiveMessage {
  /**
   * Who sends it: a `member` who is not barred from writing in the room, only its `host` and administrators, `anybody`
   * there, or the service. What comes from the `app` is shown to its own member and never travels.
   */
  from: 'member' | 'host' | 'anybody' | 'service' | 'app';
  /** Whether it stands in the conversation: at once, when the part of the room that plays it adds it, or never. */
  line: 'now' | 'later' | 'never';
  /** The sender sees it, too, only when the room sends it back. */
  comesBack?: true;
}

const said = { from: 'member', line: 'now' } as const;
const shown = { from: 'host', line: 'now' } as const;
const done = { ...said, comesBack: true } as const;
const noticed = { from: 'service', line: 'now' } as const;
const played = { from: 'service', line: 'never' } as const;
const own = { from: 'app', line: 'now' } as const;

/**
 * Every kind of message in live rooms, by the name under which it travels. The service lets through, and the app sends and
 * understands, what stands here.
 */
export const liveMessages = {
  message: said,
  Picture: shown,
  store_message: shown,
  /** A blow at the monster. */
  monster: said,
  BulletComment: { from: 'member', line: 'never' },
  join: done,
  follow: done,
  like_this: done,
  /** A line when no more of the same follow. */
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
  /** The last gift of a kind is given. */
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

/** What members send, what the service sends, and what can stand in the conversation. */
export type MemberMessage = Where<{ from: 'member' | 'host' | 'anybody' }>;
/** Of a member's messages those that the sender sees at once. */
export type SaidMessage = Exclude<MemberMessage, Where<{ comesBack: true }>>;
export type ServiceMessage = Where<{ from: 'service' }>;
export type LineType = Where<{ line: 'now' | 'later' }>;

/** What is known of a message that has come; nothing when only another app or a later one can have sent it. */
export const liveMessage = (type: unknown): LiveMessage | undefined =>
  typeof type === 'string' && Object.hasOwn(liveMessages, type)
    ? liveMessages[type as MessageType]
    : undefined;

/** Who sends a message, as far as it decides what they may say. */
interface Sender {
  /** The room's host, or an administrator. */
  leads: boolean;
  isBarred: boolean;
}

export function maySend({ from }: LiveMessage, { leads, isBarred }: Sender): boolean {
  if (from === 'anybody') return true;
  return !isBarred && (from === 'member' || (from === 'host' && leads));
}

/** What the room's field takes. */
const longestLine = ({ leads }: Pick<Sender, 'leads'>) => (leads ? 2_000 : 50);
/** The app has phrases of its own, which name a member and what they have won. */
const LONGEST_PHRASE = 100;

/** Whether a text can have been written in the app. */
export const isLine = (text: unknown, sender: Pick<Sender, 'leads'>): text is string =>
  typeof text === 'string' && text.length <= Math.max(longestLine(sender), LONGEST_PHRASE);
