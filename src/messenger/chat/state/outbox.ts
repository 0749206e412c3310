import { EventBus } from '@/core/EventBus';
import { forgetAtLogout } from '@/core/session/forget';
import type { ChatMessage } from './ChatMessage';
import { type ChatRoom, isSameRoom } from './ChatRoom';

declare module '@/core/EventBus' {
  interface Events {
    /** A message of this device has come one step further, or has failed. */
    ChatDelivery: { room: ChatRoom; message: ChatMessage };
  }
}

export interface Delivery {
  onProgress: (share: number) => void;
  /** The member has taken the message back. */
  isCancelled: () => boolean;
}

interface Parcel {
  room: ChatRoom;
  message: ChatMessage;
  /** Brings the message to the server; the answer says what has changed about it. */
  deliver: (delivery: Delivery) => Promise<Partial<ChatMessage>>;
  onSent: () => void;
}

/** In the order in which they were written. */
const parcels = new Map<string, Parcel>();
forgetAtLogout(() => parcels.clear());

function change(parcel: Parcel, fields: Partial<ChatMessage>) {
  parcel.message = { ...parcel.message, ...fields };
  EventBus.emit('ChatDelivery', { room: parcel.room, message: parcel.message });
}

async function deliver(parcel: Parcel): Promise<void> {
  const key = parcel.message._id;
  const isCancelled = () => parcels.get(key) !== parcel;
  change(parcel, { sending: 'pending' });
  try {
    const onProgress = (progress: number) => isCancelled() || change(parcel, { progress });
    const sent = await parcel.deliver({ onProgress, isCancelled });
    parcels.delete(key);
    change(parcel, { ...sent, sending: undefined, progress: undefined, createdAt: new Date() });
    parcel.onSent();
  } catch {
    if (!isCancelled()) change(parcel, { sending: 'failed' });
  }
}

/**
 * Every message of this device that the server has not taken yet: texts, stickers, voices and pictures go one way.
 * It goes on when the chat is closed, and a message that has failed waits here until it is sent again.
 */
export const outbox = {
  send(parcel: Parcel): void {
    parcels.set(parcel.message._id, parcel);
    deliver(parcel);
  },

  retry(key: string): void {
    const parcel = parcels.get(key);
    if (parcel?.message.sending === 'failed') deliver(parcel);
  },

  /** What is already on its way to the other member is not stopped. */
  cancel: (key: string) => parcels.delete(key),

  /** The newest first. */
  unsentIn: (room: ChatRoom): ChatMessage[] =>
    [...parcels.values()]
      .filter((parcel) => isSameRoom(parcel.room, room))
      .map(({ message }) => message)
      .reverse(),
};
