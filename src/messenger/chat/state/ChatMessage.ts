import { placeOf } from '@/core/createWaiting';
import { type Id, session } from '@/core/session/state';
import type { EntryKind } from '@/models/entryKinds';
import type { Picture } from '@/models/Picture';
import type { RoomHistory } from '@/models/RoomHistory';
import { addressOf } from '@/platform/files';
import type { Price } from '../ChatRoom';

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
  /** Names the entry in its list, and never changes: its key, if it has one. */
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
  /** What the member has agreed to pay for it. */
  agreedPrice?: Price;
  /** The server's reason for a refusal. */
  refusal?: string;
  /** Sending it again would not help. */
  isHopeless?: boolean;
  /** How much of its file is uploaded, from 0 to 1. */
  progress?: number;
  /** A picture of this device, as it was chosen. */
  image?: string;
  /** The name of its file in the documents folder, where it waits until the server has taken it. */
  file?: string;
}

/** The address of a picture or voice that was sent from this device, also after the app was started again. */
export const ownFile = ({ image, file }: ChatMessage): string | undefined =>
  image ?? (file && addressOf(placeOf(file)));

/** The signed-in member as a sender. */
export function ownSender(): Sender {
  const { id, name, gender } = session.user ?? {};
  return { _id: id, name, gender };
}

let count = 0;

/** Names an entry without a key: by its id, or until that is known by a name of this run that equals no id. */
export const nameFor = (id?: Id): string => (id === undefined ? `local-${++count}` : String(id));
