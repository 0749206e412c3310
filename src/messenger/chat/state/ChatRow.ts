import { sameId } from '@/core/sameId';
import { MINUTE } from '@/core/time/units';
import { MessageFormatter } from '../../state/MessageFormatter';
import type { ChatMessage } from './ChatMessage';
import type { Messages } from './messages';

/** An entry as the screen shows it: in reading order, and with its place among its neighbours. */
export interface ChatRow {
  message: ChatMessage;
  /** The day, where a new one begins. */
  day?: string;
  /** The first of several entries that one member has written in a row. */
  begins: boolean;
  /** The last that its member has written within the minute: it shows the time for all of them. */
  endsMinute: boolean;
  /** The newest of all, the only one with a read status. */
  isNewest: boolean;
}

const isSameDay = (one: Date, other: Date) =>
  one.getDate() === other.getDate() &&
  one.getMonth() === other.getMonth() &&
  one.getFullYear() === other.getFullYear();

const isSameMinute = (one?: Date, other?: Date) =>
  one !== undefined &&
  other !== undefined &&
  Math.floor(one.getTime() / MINUTE) === Math.floor(other.getTime() / MINUTE);

/** Runs at every change of a conversation with perhaps thousands of entries: keep it cheap. */
export function toRows(messages: Messages): ChatRow[] {
  const rows: ChatRow[] = [];
  let last: ChatMessage | undefined;
  for (let place = messages.length - 1; place >= 0; place -= 1) {
    const message = messages[place];
    if (!message) continue;
    const { createdAt, user } = message;
    const next = messages[place - 1];
    const isNewDay = createdAt && last?.createdAt && !isSameDay(createdAt, last.createdAt);
    rows.push({
      message,
      day: isNewDay ? MessageFormatter.getMessageDay(createdAt) : undefined,
      begins: isNewDay || !sameId(last?.user._id, user._id),
      endsMinute: !sameId(next?.user._id, user._id) || !isSameMinute(createdAt, next?.createdAt),
      isNewest: place === 0,
    });
    last = message;
  }
  return rows;
}
