import { sameId } from '@/core/sameId';
import type { ChatMessage } from './ChatMessage';

/** A conversation's entries, the newest first. */
export type Messages = readonly ChatMessage[];

/** News of a text carry no id of their own; the history knows the same entry by its sender, words and moment. */
const isSameEntry = (one: ChatMessage, other: ChatMessage) =>
  one.createdAt?.getTime() === other.createdAt?.getTime() &&
  one.text === other.text &&
  sameId(one.user._id, other.user._id);

/** What a message of this device was before the server took it is replaced; anything else that is new comes in front. */
export function addNewest(messages: Messages, message: ChatMessage): Messages {
  if (messages.some(({ _id }) => _id === message._id))
    return messages.map((held) => (held._id === message._id ? message : held));
  const isHere = message.createdAt && messages.some((held) => isSameEntry(held, message));
  return isHere ? messages : [message, ...messages];
}

/** Only the newest entry can show that it was read. */
export function markNewestRead(messages: Messages): Messages {
  const newest = messages.find(({ sending }) => !sending);
  return messages.map((message) => (message === newest ? { ...message, isRead: true } : message));
}

export const unsentOf = (messages: Messages): Messages => messages.filter(({ sending }) => sending);
