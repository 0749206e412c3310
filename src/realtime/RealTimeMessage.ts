import type { Id } from '@/core/session/state';
import type { Speaker } from './Speaker';

/** One message of a live room, as it travels on every channel. Each kind has fields of its own. */
export interface RealTimeMessage {
  type: string;
  room_id?: Id;
  /** Missing on some notices of the service. */
  user?: Speaker;
  /** Sender and time; receivers drop a message whose stamp they have seen. */
  messageUUID?: string;
  /** Its key in the database, once it was read there. */
  id?: string;
  text?: string;
  gift?: { name: string; coin: number; category?: string; [field: string]: unknown };
  receiveUser?: Speaker;
  /** Milliseconds; only on what the service sends to every room. */
  timestamp?: number;
  /** Set on arrival: the service itself says this. What senders write here counts for nothing. */
  fromService?: boolean;
  [field: string]: unknown;
}
