import type { ChatMessage } from './ChatMessage';

/** A conversation's entries, the newest first. */
export type Messages = readonly ChatMessage[];

/** What a message of this device was before the server took it is replaced; anything else comes in front. */
export const addNewest = (messages: Messages, message: ChatMessage): Messages =>
  messages.some(({ _id }) => _id === message._id)
    ? messages.map((held) => (held._id === message._id ? message : held))
    : [message, ...messages];

/** Only the newest entry can show that it was read. */
export function markNewestRead(messages: Messages): Messages {
  const newest = messages.find(({ sending }) => !sending);
  return messages.map((message) => (message === newest ? { ...message, isRead: true } : message));
}

export const unsentOf = (messages: Messages): Messages => messages.filter(({ sending }) => sending);
