import type { RoomHistory } from './RoomHistory';

/** The kind's number in pages of a conversation, and the news by which phones hear of a new entry, if they do. */
type Wire = readonly [number: number, news: string | null];

interface Kind {
  /** How it travels in a conversation of two, and in a clan's; null where there is none. */
  pair: Wire | null;
  clan: Wire | null;
  /** Where in the record its content stands, if it can't be without. */
  content: keyof RoomHistory | null;
}

/**
 * Every kind of entry that a conversation can have, by the names under which the list of conversations knows them. The
 * service and the app send and read them as it is said here.
 */
export const entryKinds = {
  message: { pair: [4, 'message'], clan: [0, 'group_room_message'], content: 'message' },
  picture: { pair: [15, 'picture_message'], clan: [2, null], content: 'picture' },
  audio: { pair: [5, 'audio_message'], clan: null, content: 'audio' },
  /** A sticker. */
  gift: { pair: [6, 'gift_message'], clan: [1, 'group_room_gift_message'], content: 'gift' },
  present: {
    pair: [13, 'present_message'],
    clan: [3, 'group_room_present_message'],
    content: 'present',
  },
  /** With words or without. */
  like: { pair: [7, 'star_like'], clan: null, content: null },
  /** Calls have news of their own. Their end makes one of the next kinds of them. */
  call: { pair: [3, null], clan: null, content: null },
  video_call: { pair: [14, null], clan: null, content: null },
  missedCall: { pair: [8, null], clan: null, content: null },
  noAnswer: { pair: [9, null], clan: null, content: null },
  callEnded: { pair: [10, null], clan: null, content: null },
  declined: { pair: [11, null], clan: null, content: null },
  /** Calls into a live room. It is told as a message that names the host. */
  share_streaming: {
    pair: [18, 'message'],
    clan: [6, 'group_room_message'],
    content: 'streamerInfo',
  },
  /** Tells the clan who has given what. */
  donation: { pair: null, clan: [4, 'group_donate'], content: 'activityAmount' },
  /** Two strangers of the random text chat have become friends, or one has left. */
  matched: { pair: [17, null], clan: null, content: null },
  leave: { pair: [16, null], clan: null, content: null },
} as const satisfies Record<string, Kind>;

export type EntryKind = keyof typeof entryKinds;

const names = Object.keys(entryKinds) as EntryKind[];

/** The kind behind the service's number or word for it; a newer service may have some that are unknown here. */
export const kindOf = (type: unknown, isClan = false): EntryKind | undefined =>
  names.find(
    (name) =>
      name === type ||
      String(entryKinds[name][isClan ? 'clan' : 'pair']?.[0] ?? name) === String(type),
  );

/**
 * The news of new entries, and what each tells of. Where several kinds are told alike, the first of them stands for the
 * others.
 */
export const entryNews = (where: 'pair' | 'clan'): ReadonlyMap<string, EntryKind> =>
  new Map(
    names
      .flatMap((name) => {
        const [, news] = entryKinds[name][where] ?? [];
        return news ? [[news, name] as const] : [];
      })
      .reverse(),
  );
