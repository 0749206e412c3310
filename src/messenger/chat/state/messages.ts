import { sameId } from '@/core/sameId';
import { entryKinds } from '@/models/entryKinds';
import type { ChatMessage } from './ChatMessage';

/** A conversation's entries, the newest first. */
export type Messages = readonly ChatMessage[];

/** Updates a known entry in its place, or adds a new one in front. */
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

/** The server has the entry, but its id and its place are not known yet. */
export const isUnnamed = ({ id, sending, kind }: ChatMessage) =>
  id === undefined && !sending && kind !== 'leave';

/**
 * What news of others say, which have neither key nor id: the text, or the content's name. For a voice, whose address
 * changes on the way, the kind is enough.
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

/** Maps each entry here to its record on the server's page. */
function findIn(page: Messages, held: Messages, isFirst: boolean): Map<ChatMessage, ChatMessage> {
  const byName = new Map(
    page.flatMap((entry) => [entry._id, String(entry.id)].map((name) => [name, entry])),
  );
  const found = new Map<ChatMessage, ChatMessage>();
  for (const message of held) {
    const entry = byName.get(message._id) ?? byName.get(String(message.id));
    if (entry) found.set(message, entry);
  }
  // The rest of the page was written since the last one. Equal texts are matched in order.
  const taken = new Set(found.values());
  const fresh = page.filter((entry) => !taken.has(entry)).reverse();
  for (const message of [...held].reverse()) {
    if (found.has(message) || message.id !== undefined || message.sending) continue;
    const place = fresh.findIndex(
      (entry) =>
        // Two keys are two entries, however equal.
        !(message.key && entry.key) &&
        isSameContent(message, entry) &&
        // On the first page only the time tells today's greeting from last week's.
        (!isFirst || Number(message.createdAt) === Number(entry.createdAt)),
    );
    const [entry] = place < 0 ? [] : fresh.splice(place, 1);
    if (entry) found.set(message, entry);
  }
  return found;
}

interface Held {
  /** The conversation when the previous page was asked for, and now. */
  before: Messages;
  now: Messages;
  /** This is the first page. */
  isFirst?: boolean;
}

/**
 * Merges the server's newest page into the conversation. An entry that the page lacks may be newer, since news are
 * faster than the history: it stays until the next page lacks it, too. Unsent entries stay after the page, and older
 * ones before it if they adjoin.
 */
export function renewed({ before, now, isFirst = false }: Held, page: Messages): Messages {
  const found = findIn(page, now, isFirst);
  const known = new Map([...found].map(([message, entry]) => [entry, message]));
  const isOld = new Set(before.filter((message) => !message.sending).map(({ _id }) => _id));
  // Without a common entry there is a gap between the page and the entries here.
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
