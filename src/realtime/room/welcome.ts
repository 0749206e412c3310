import { EventBus } from '@/core/EventBus';
import { getConfigKeyWithFavorLanguages } from '@/core/session/languages';
import { liveDatabase } from '../database/databases';
import type { RealTimeMessage } from '../RealTimeMessage';
import { type OpenRoom, openRoom } from './OpenRoom';

declare module '@/core/EventBus' {
  interface Events {
    /** The messages from before the member came, for `RadioManager` to replay. */
    RadioMessageHistory: RealTimeMessage[];
    SendBatchMessages: RealTimeMessage[] | RealTimeMessage;
    RadioRoomIntroMessage: { value: string };
  }
}

const HISTORY_DELAY_MS = 1_000;

/** The announcement of each region, until the room is left. */
const announcements = new Map<string, string>();
export const forgetAnnouncements = () => announcements.clear();

/** The announcement for the member's region, or an empty text. */
export async function getStreamingAnnouncement(announce = true): Promise<string> {
  const region = getConfigKeyWithFavorLanguages();
  if (!region) return '';
  const known = announcements.get(region);
  const node = region === 'tw' ? 'radio_intro_message' : `radio_intro_message_${region}`;
  const value = known || String((await liveDatabase.child(node, 'default').read()) ?? '');
  announcements.set(region, value);
  if (value && (known || announce)) EventBus.emit('RadioRoomIntroMessage', { value });
  return value;
}

/** Reports the earlier messages, each once. */
export function sendHistoryMessage(history: Record<string, RealTimeMessage>): void {
  const messages = new Map(
    Object.entries(history).map(([key, message]) => [message.messageUUID ?? key, message]),
  );
  EventBus.emit('RadioMessageHistory', [...messages.values()]);
}

/** Waits for the screen to open, then shows the history, if there is one, and a welcome. */
export function tellHistory(history: Record<string, RealTimeMessage> | undefined, room: OpenRoom) {
  const timer = setTimeout(async () => {
    if (history) sendHistoryMessage(history);
    const text = await getStreamingAnnouncement(false);
    if (text && room === openRoom()) EventBus.emit('SendBatchMessages', { type: 'Welcome', text });
  }, HISTORY_DELAY_MS);
  room.listeners.attach('history', () => clearTimeout(timer));
}
