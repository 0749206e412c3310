import type { ChatMessage } from '../state/ChatMessage';

/** What every kind of entry is drawn from. */
export interface EntryProps {
  message: ChatMessage;
  isOwn: boolean;
}
