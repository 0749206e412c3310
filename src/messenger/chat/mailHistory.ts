import { equalMe } from '@/core/session/member';
import { anonymous } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Room } from '@/models/Room';
import { openUrl } from '@/platform/links';
import type { ActedRoom } from '../state/ChatMoreActions';
import { entryWords } from '../state/entryWords';
import { callsOf, type RoomKind } from './ChatRoom';
import { fromHistory } from './entries';
import type { ChatMessage } from './state/ChatMessage';

const MAILED = 500;

/** An entry's line in the mail, none without words. A stranger's name is masked as on the screen. */
function lineFor({ kind, message, createdAt, user }: ChatMessage, isUnknown: boolean): string[] {
  const { mailed } = entryWords[kind];
  const said = message || (mailed && Strings[mailed]);
  if (!said) return [];
  const time = createdAt?.toLocaleString();
  if (said === Strings.chatroomViewV2_callHistory) return [`${time} ${said} \n`];
  const isMasked = isUnknown && !equalMe({ id: user._id });
  return [`${time} ${isMasked ? anonymous('*', user.name) : user.name}: ${said} \n`];
}

/** Opens a mail with the newest entries of a conversation, for the member to send wherever they like. */
export async function mailHistory(room: ActedRoom, kind: RoomKind): Promise<void> {
  const { id, randomTextChatRoomState: state } = room;
  const isUnknown = kind === 'randomText' && state !== Room.RandomTextChatRoomState.Available;
  const detail = await callsOf({ kind, id }).history(id, { limit: MAILED, offset: 0 });
  const lines = (detail?.histories ?? []).flatMap((entry) =>
    lineFor(fromHistory(entry, detail ?? {}), isUnknown),
  );
  const subject = encodeURIComponent(Strings.chatroomViewV2_chatHistory);
  await openUrl(`mailto:?subject=${subject}&body=${encodeURIComponent(lines.join(''))}`);
}
