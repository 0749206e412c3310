import { Constants } from '@/core/Constants';
import { createWaiting, type Waiting } from '@/core/createWaiting';
import type { ChatRoom } from './ChatRoom';
import type { ChatMessage } from './state/ChatMessage';

export interface WaitingEntry extends Waiting {
  readonly room: ChatRoom;
  readonly entry: ChatMessage;
}

/** The entries of all conversations that the service has not taken yet, by their own keys. */
export const waitingEntries = createWaiting<WaitingEntry>(Constants.WAITING_ENTRIES);

export function keepEntry(room: ChatRoom, entry: ChatMessage): void {
  const { _id: key, file } = entry;
  // A picture as it was chosen, or a voice as it was recorded, may be gone by the next start. Its copy is not.
  const kept = { ...entry, image: undefined, audio: undefined };
  void waitingEntries.keep({ key, files: file === undefined ? [] : [file], room, entry: kept });
}
