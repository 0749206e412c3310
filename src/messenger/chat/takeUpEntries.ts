import type { ChatroomViewModel } from './ChatroomViewModel';
import { attend, conversationIn } from './state/conversations';
import type { WaitingEntry } from './waitingEntries';

/** Puts what an earlier run of the app could not send back into its conversations, which see to the rest. */
export function takeUpEntries(entries: readonly WaitingEntry[]): void {
  const opened = new Map<ChatroomViewModel, () => void>();
  for (const { room, entry } of entries) {
    const model = conversationIn(room, {});
    if (!opened.has(model)) opened.set(model, attend(model));
    // Nobody knows whether it had set out.
    model.takeUp({ ...entry, isOut: entry.sending === 'pending' || undefined });
  }
  for (const leave of opened.values()) leave();
}
