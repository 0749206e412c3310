import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import type { RealTimeMessage } from '../RealTimeMessage';
import type { OpenRoom } from './OpenRoom';

declare module '@/core/EventBus' {
  interface Events {
    /** A message from any channel; `RadioManager` drops repeated ones and passes on the rest. */
    SetRadioManagerMessages: RealTimeMessage;
  }
}

const NEWS_MS = 20_000;
const isNew = (time: unknown) => serviceNow() - Number(time) <= NEWS_MS;

/** The part of a marquee's stamp that contains the time. */
const timePart: Partial<Record<string, number>> = { game_marquee: 4, redEnvolope_marquee: 5 };

const tell = (message: RealTimeMessage) => EventBus.emit('SetRadioManagerMessages', message);

/** Drops outdated messages of the service to all rooms. */
function tellBroadcast(message: RealTimeMessage) {
  const notice = { ...message, fromService: true };
  const part = timePart[message.type];
  const sentAt = part && message.messageUUID?.split('_')[part];
  if (isNew(message.timestamp) || isNew(sentAt)) tell(notice);
}

/**
 * Reports the newest message, then each new one once, in order. They have their own listeners, since reading the whole
 * node would slow down with every message.
 */
export function listenToMessages(room: OpenRoom): void {
  const follow = (stream: string, tell: (message: RealTimeMessage) => void) =>
    room.listeners.attach(
      stream,
      room.node
        .child(stream)
        .listenToNewest((message, id) => tell({ ...(message as RealTimeMessage), id })),
    );
  const isV2 = session.config?.radio_message_version?.listen === 'v2';
  follow(isV2 ? 'messages_v2' : 'messages', (message) => tell({ ...message, fromService: false }));
  follow('broadcast_messages', tellBroadcast);
}
