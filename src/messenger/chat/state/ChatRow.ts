import { sameId } from '@/core/sameId';
import { MessageFormatter } from '../../state/MessageFormatter';
import type { ChatMessage } from './ChatMessage';
import type { Messages } from './messages';

/** An entry as the screen shows it: in the order of reading, and with what its neighbours mean for it. */
export interface ChatRow {
  message: ChatMessage;
  /** The day, where a new one begins. */
  day?: string;
  /** The first of several entries that one member has written in a row. */
  begins: boolean;
  /** The newest of all, which alone shows whether it was read. */
  isNewest: boolean;
}

const isSameDay = (one: Date, other: Date) =>
  one.getDate() === other.getDate() &&
  one.getMonth() === other.getMonth() &&
  one.getFullYear() === other.getFullYear();

/** Called at every change of a conversation that may be thousands of entries long: it does little for each. */
export function toRows(messages: Messages): ChatRow[] {
  const rows: ChatRow[] = [];
  let last: ChatMessage | undefined;
  for (let place = messages.length - 1; place >= 0; place -= 1) {
    const message = messages[place];
    if (!message) continue;
    const { createdAt, user } = message;
    const isNewDay = createdAt && last?.createdAt && !isSameDay(createdAt, last.createdAt);
    rows.push({
      message,
      day: isNewDay ? MessageFormatter.getMessageDay(createdAt) : undefined,
      begins: isNewDay || !sameId(last?.user._id, user._id),
      isNewest: place === 0,
    });
    last = message;
  }
  return rows;
}
