import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import { RoomHistory } from '@/models/RoomHistory';
import type { GlyphName } from '@/ui/IconSelection';

const { Type, GroupType } = RoomHistory;

interface KindRules {
  /** How the server numbers the kind in a conversation of two, and in a clan's. */
  pair?: number;
  clan?: number;
  /** What stands for it in the list of conversations; without words of its own, its text does. */
  line?: MessageKey;
  /** The same when another member has sent it, where that reads differently. */
  received?: MessageKey;
  icon?: GlyphName;
  /** What a notice says of it, where that reads differently from its line. */
  notice?: MessageKey;
  /** What stands for it in a mailed history. */
  mailed?: MessageKey;
}

/** A call in a mailed history. */
const mailed = 'chatroomViewV2_callHistory';

/**
 * All kinds of entries that a conversation can have, by the names under which the list of conversations knows them.
 * Whoever adds a kind adds it here, its news below, and how it is drawn in `chat/components/bubbles`.
 */
const kinds = {
  message: { pair: Type.Message, clan: GroupType.message },
  picture: {
    pair: Type.Image,
    clan: GroupType.image,
    line: 'chatroomView2_pictureSent',
    received: 'chatroomView2_pictureReceive',
    mailed: 'chatroomViewV2_sendPicture',
  },
  audio: {
    pair: Type.Audio,
    line: 'audioMessage',
    mailed: 'chatroomViewV2_sendAudio',
  },
  /** A sticker. */
  gift: {
    pair: Type.Gift,
    clan: GroupType.gift,
    line: 'chatroomView_stickerSent',
    mailed: 'chatroomViewV2_sendSticker',
  },
  present: {
    pair: Type.Present,
    clan: GroupType.present,
    line: 'chatroomView2_presentSent',
    mailed: 'chatroomViewV2_sendPresent',
  },
  like: { pair: Type.Like, notice: 'notificationPanel_sayHi' },
  /** The server knows only calls; how one has gone makes it one of these four. */
  callEnded: { pair: Type.CallEnded, line: 'callEnded', icon: 'icon_hand_up', mailed },
  noAnswer: { pair: Type.NoAnswer, line: 'noAnswer', icon: 'icon_missed', mailed },
  missedCall: {
    pair: Type.MissedCall,
    line: 'missedCall',
    notice: 'notificationPanel_missedCall',
    icon: 'icon_missed',
    mailed,
  },
  declined: { pair: Type.Declined, line: 'declineCall', icon: 'icon_missed', mailed },
  /** A live room that somebody has shared. */
  share_streaming: { pair: Type.ShareStreaming, clan: GroupType.shareStreaming },
  /** Tells the clan who has given what. */
  donation: { clan: GroupType.donation },
  /** Two strangers of the random text chat have become friends, or one has left. */
  matched: { pair: Type.Matched },
  leave: { pair: Type.Leave },
} as const satisfies Record<string, KindRules>;

export type EntryKind = keyof typeof kinds;
export type CallKind = Extract<EntryKind, 'callEnded' | 'noAnswer' | 'missedCall' | 'declined'>;
export const entryKinds: Readonly<Record<EntryKind, KindRules>> = kinds;

/** Under which news of the match server each kind arrives, in a conversation of two and in a clan's. */
export const pairNews = {
  message: 'message',
  star_like: 'like',
  picture_message: 'picture',
  audio_message: 'audio',
  gift_message: 'gift',
  present_message: 'present',
} as const satisfies Record<string, EntryKind>;
export const clanNews = {
  group_room_message: 'message',
  group_room_gift_message: 'gift',
  group_room_present_message: 'present',
  group_room_donation: 'donation',
} as const satisfies Record<string, EntryKind>;

const names = Object.keys(kinds) as EntryKind[];

/** The kind behind the server's number or word for it; a newer server may have some that are unknown here. */
export const kindOf = (type: unknown, isClan = false): EntryKind | undefined =>
  names.find(
    (name) =>
      name === type || String(entryKinds[name][isClan ? 'clan' : 'pair'] ?? name) === String(type),
  );

/** Stands for a wave that came without words. */
export const WAVE = '👋';

interface Line {
  text: string;
  icon?: GlyphName;
}

/** What the list of conversations says of an entry. */
export function lineOf(kind: EntryKind, { text = '', isOwn = true } = {}): Line {
  const { line, received = line, icon } = entryKinds[kind];
  const key = isOwn ? line : received;
  const words = text || (kind === 'like' ? WAVE : '');
  return { text: key ? Strings[key] : words, icon };
}

/** What a notice says of an entry that has just come. */
export function noticeOf(kind: EntryKind, text?: string): string | undefined {
  const { line, notice = line } = entryKinds[kind];
  return notice ? Strings[notice] : text;
}
