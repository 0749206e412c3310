import { sameId } from '@/core/sameId';
import { entryKinds } from '@/models/entryKinds';
import type { ChatMessage } from './ChatMessage';

/** A conversation's entries, the newest first. */
export type Messages = readonly ChatMessage[];

/** An entry that is here already is told anew where it stands; any other comes in front. */
export function addNewest(messages: Messages, message: ChatMessage): Messages {
  const isSame = ({ _id, id }: ChatMessage) => _id === message._id || sameId(id, message.id);
  return messages.some(isSame)
    ? messages.map((held) => (isSame(held) ? { ...message, _id: held._id } : held))
    : [message, ...messages];
}

/** Only the newest entry can show that it was read. */
export function markNewestRead(messages: Messages): Messages {
  const newest = messages.find(({ sending }) => !sending);
  return messages.map((message) => (message === newest ? { ...message, isRead: true } : message));
}

export const unsentOf = (messages: Messages): Messages => messages.filter(({ sending }) => sending);

/** The server has the entry, but nobody knows yet under which id, nor after which others. */
export const isUnnamed = ({ id, sending, kind }: ChatMessage) =>
  id === undefined && !sending && kind !== 'leave';

/**
 * By what an entry is known again that has no id yet: its text, or what its content is called. Of a voice, whose address
 * changes on the way, the kind is enough: each is uploaded alone.
 */
function contentOf(message: ChatMessage): unknown {
  const { kind, text } = message;
  const { content } = entryKinds[kind];
  const { name, id } = Object(content && message[content]);
  return kind === 'message' ? text : (name ?? id);
}

const isSameContent = (one: ChatMessage, other: ChatMessage) =>
  one.kind === other.kind &&
  sameId(one.user._id, other.user._id) &&
  String(contentOf(one)) === String(contentOf(other));

/** Each entry that is here with what the server's page says of it. */
function findIn(page: Messages, held: Messages, isFirst: boolean): Map<ChatMessage, ChatMessage> {
  const byId = new Map(page.map((entry) => [String(entry.id), entry]));
  const found = new Map<ChatMessage, ChatMessage>();
  for (const message of held) {
    const entry = byId.get(String(message.id));
    if (entry) found.set(message, entry);
  }
  // Whatever is left of the page has been written since the one before. Of equal texts the first is the first.
  const taken = new Set(found.values());
  const fresh = page.filter((entry) => !taken.has(entry)).reverse();
  for (const message of [...held].reverse()) {
    if (message.id !== undefined || (message.sending && !message.isOut)) continue;
    const place = fresh.findIndex(
      (entry) =>
        isSameContent(message, entry) &&
        // Before the first page nothing tells a greeting of today from that of last week but its time.
        (!isFirst || Number(message.createdAt) === Number(entry.createdAt)),
    );
    const [entry] = place < 0 ? [] : fresh.splice(place, 1);
    if (entry) found.set(message, entry);
  }
  return found;
}

interface Held {
  /** The conversation as it was when the page before this one was asked for, and as it is now. */
  before: Messages;
  now: Messages;
  /** No page has come before this one. */
  isFirst?: boolean;
}

/**
 * The conversation with the server's newest page. What the page does not have may have come after it, or the server's
 * news are faster than its history: it stays, and is gone only when the next page does not have it either. What is not
 * sent yet stays after the page, and older entries that it joins stay before it.
 */
export function renewed({ before, now, isFirst = false }: Held, page: Messages): Messages {
  const found = findIn(page, now, isFirst);
  const known = new Map([...found].map(([message, entry]) => [entry, message]));
  const isOld = new Set(before.filter((message) => !message.sending).map(({ _id }) => _id));
  // Without an entry in common something is missing between the page and what is here.
  const end = now.findLastIndex((message) => found.has(message)) + 1;
  const [late, older] = end > 0 ? [now.slice(0, end), now.slice(end)] : [now, []];
  const newer = late.filter(
    (message) =>
      !found.has(message) &&
      (message.sending || message.kind === 'leave' || !isOld.has(message._id)),
  );
  const loaded = page.map((entry) => {
    const message = known.get(entry);
    if (!message) return entry;
    const { _id, image, isRead } = message;
    return { ...entry, _id, image, isRead: isRead || entry.isRead };
  });
  return [...newer, ...loaded, ...older];
}
