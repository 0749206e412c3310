import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { liveMessage } from '@/realtime/liveMessages';
import type { RealTimeMessage } from '@/realtime/RealTimeMessage';
import { isSafePicture } from '../../state/isSafePicture';
import type { RoomMessage } from '../ChatLine';

interface Receiver {
  id?: Id;
  name?: string;
  roomHistoryId?: Id;
}

const patternSigns = /[.*+?^${}()|[\]\\]/g;

/** Takes the member's own name from the front of a text that speaks to them. */
function withMention(text: string, name?: string): Pick<RoomMessage, 'text' | 'mention'> {
  if (!name) return { text };
  const called = new RegExp(`^@${name.replace(patternSigns, '\\$&')}(?=\\s)`);
  const [mention] = called.exec(text) ?? [];
  return mention ? { mention, text: text.replace(called, ' ') } : { text };
}

/** What has come, as the room knows it; nothing for what isn't meant for this member, or for this app. */
export function read(
  { fromService, timeStamp: _, ...message }: RealTimeMessage,
  { id, name, roomHistoryId }: Receiver,
): RoomMessage | undefined {
  const kind = liveMessage(message.type);
  if (!kind || kind.from === 'app' || (kind.from === 'service' && !fromService)) return undefined;
  if (message.type === 'Picture' && !isSafePicture(message.message_picture_url as string))
    return undefined;
  const isOwn = sameId(message.user?.id, id);
  if (isOwn && kind.from !== 'service' && !kind.comesBack && !message.isRoleback) return undefined;
  const isAboutHere = sameId(message.room_id, roomHistoryId);
  if (message.type === 'gift_marquee' && isAboutHere) return undefined;
  const said = message.type === 'message' ? withMention(message.text ?? '', name) : {};
  return { ...message, ...said } as RoomMessage;
}

const REMEMBERED = 100;

/** The same message can come over several channels. Answers whether it is new. */
export function createMemory() {
  let stamps: string[] = [];
  return (stamp?: string): boolean => {
    if (stamp === undefined) return true;
    if (stamps.includes(stamp)) return false;
    stamps = [...stamps, stamp].slice(-REMEMBERED);
    return true;
  };
}
