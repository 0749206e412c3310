import { type Id, session } from '@/core/session/state';
import type { EntryKind } from '@/models/entryKinds';
import type { Picture } from '@/models/Picture';
import type { RoomHistory } from '@/models/RoomHistory';

export interface Sender {
  _id?: Id;
  name?: string;
  /** The sender's place in the clan. */
  role?: string;
  gender?: boolean;
  avatar?: Picture;
}

/** One entry of an open conversation, from the server's history, from another member's device, or from this one. */
export interface ChatMessage extends Omit<RoomHistory, 'id' | 'user' | 'createdAt' | 'roomType'> {
  /** Names the entry in its list, and never changes. */
  _id: string;
  /** The server's id, once it is known: most news come without one, and so do the answers to what is sent. */
  id?: Id;
  kind: EntryKind;
  text?: string;
  /** Missing until the server has taken the entry. */
  createdAt?: Date;
  user: Sender;
  /** An entry of this device that the server has not taken yet, as far as is known. */
  sending?: 'pending' | 'failed';
  /** The request went out: the server may have the entry even so. */
  isOut?: boolean;
  /** The server's reason for a refusal. */
  refusal?: string;
  /** Sending it again would not help. */
  isHopeless?: boolean;
  /** How much of its file is uploaded, from 0 to 1. */
  progress?: number;
  /** A picture of this device. */
  image?: string;
}

/** The signed-in member as a sender. */
export function ownSender(): Sender {
  const { id, name, gender } = session.user ?? {};
  return { _id: id, name, gender };
}

let count = 0;

/** Unique within a run, and never equal to a server id. */
export const localKey = () => `local-${++count}`;
