import type { ChatMessage } from '../state/ChatMessage';

/** The properties of every entry's component. */
export interface EntryProps {
  message: ChatMessage;
  isOwn: boolean;
}
