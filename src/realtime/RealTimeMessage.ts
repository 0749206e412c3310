import type { Id } from '@/core/session/state';
import type { Speaker } from './Speaker';

/** A message of a live room, the same on every channel. Each type has its own fields. */
export interface RealTimeMessage {
  type: string;
  room_id?: Id;
  /** Missing on some messages of the service. */
  user?: Speaker;
  /** Sender and time; receivers drop messages with a known one. */
  messageUUID?: string;
  /** Its key in the database, if it came from there. */
  id?: string;
  text?: string;
  gift?: { name: string; coin: number; category?: string; [field: string]: unknown };
  receiveUser?: Speaker;
  /** The members whom the words of the service name. */
  named?: readonly Id[];
  /** What was paid for it, as the answer to the payment has named it. Without that the service shows nothing. */
  payment?: Id;
  /** In milliseconds; only for messages of the service to every room. */
  timestamp?: number;
  /** Set on arrival for messages of the service itself; the sender's value is ignored. */
  fromService?: boolean;
  [field: string]: unknown;
}
