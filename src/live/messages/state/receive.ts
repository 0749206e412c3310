import { safePicture, withSafePictures } from '@/core/safePictures';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { isLine, type LiveMessage, liveMessage, maySend } from '@/realtime/liveMessages';
import type { RealTimeMessage } from '@/realtime/RealTimeMessage';
import { readSpeaker } from '@/realtime/Speaker';
import type { RoomMessage } from '../ChatLine';

interface Receiver {
  id?: Id;
  name?: string;
  roomHistoryId?: Id;
  hostId?: Id;
  /** The names of those whom the member has blocked, by id. */
  blocked?: ReadonlyMap<string, string>;
}

/**
 * Cuts the name of somebody whom the member has blocked from the start of a text that mentions them. Nothing when there
 * are no other words.
 */
function withoutBlocked(text: string, blocked: Receiver['blocked']): string | undefined {
  if (!text.startsWith('@') || !blocked) return text;
  const name = [...blocked.values()].find((one) => one && text.startsWith(`@${one} `));
  return name ? text.slice(name.length + 1).trim() || undefined : text;
}

/** Cuts the member's own name from the start of a text that mentions them. */
function withMention(text: string, name?: string): Pick<RoomMessage, 'text' | 'mention'> {
  const mention = `@${name}`;
  const rest = text.slice(mention.length);
  return name && text.startsWith(mention) && /^\s/.test(rest)
    ? { mention, text: ` ${rest}` }
    : { text };
}

/** Removes contents that can't be shown or must not be loaded. */
const tidy = (sent: RealTimeMessage): RealTimeMessage => ({
  ...sent,
  user: readSpeaker(sent.user),
  receiveUser: readSpeaker(sent.receiveUser),
  gift: withSafePictures(sent.gift) as RealTimeMessage['gift'],
  icon: safePicture(sent.icon),
  message_picture_url: safePicture(sent.message_picture_url),
});

/** Whether a member's app could have sent this. */
function isGenuine(kind: LiveMessage, message: RealTimeMessage, hostId?: Id): boolean {
  const { type, user, gift, text = '', message: words = '' } = message;
  const leads = Boolean(user?.isAdmin) || sameId(user?.id, hostId);
  if (!user || !maySend(kind, { leads, isBarred: false })) return false;
  if (type === 'gift' && !(typeof gift?.name === 'string' && Number.isFinite(gift.coin)))
    return false;
  if (type === 'Picture' && !message.message_picture_url) return false;
  return isLine(text, { leads }) && isLine(words, { leads });
}

/** The checked message; nothing if it isn't meant for this member or this version. */
export function read(
  { fromService, timeStamp: _, ...sent }: RealTimeMessage,
  { id, name, roomHistoryId, hostId, blocked }: Receiver,
): RoomMessage | undefined {
  const kind = liveMessage(sent.type);
  if (!kind || kind.from === 'app') return undefined;
  const message = tidy(sent);
  if (kind.from === 'service' ? !fromService : !isGenuine(kind, message, hostId)) return undefined;
  const isOwn = sameId(message.user?.id, id);
  if (isOwn && kind.from !== 'service' && !kind.comesBack && !message.isRoleback) return undefined;
  const isAboutHere = sameId(message.room_id, roomHistoryId);
  if (message.type === 'gift_marquee' && isAboutHere) return undefined;
  if (message.type !== 'message') return message as RoomMessage;
  const said = withMention(message.text ?? '', name);
  // Somebody who is blocked may have the member's own name.
  const text = said.mention ? said.text : withoutBlocked(said.text ?? '', blocked);
  return text === undefined ? undefined : ({ ...message, ...said, text } as RoomMessage);
}
