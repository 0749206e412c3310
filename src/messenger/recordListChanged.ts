import { EventBus } from '@/core/EventBus';
import type { Time } from '@/core/time/periods';
import type { EntryKind } from '@/models/entryKinds';
import type { Room } from '@/models/Room';
import type { RoomHistory } from '@/models/RoomHistory';

/** The direction of a call for this member. */
export const CallingType = { CallOut: 'callOut', CallIn: 'callIn' } as const;
export type CallingType = (typeof CallingType)[keyof typeof CallingType];

/** The conversation in which something has happened: a `Room`, or the `RoomCall` of a call. */
type ChangedRoom = Partial<
  Pick<Room, 'id' | 'mode' | 'state' | 'other' | 'isGroupRoom' | 'isRandomTextRoom' | 'liked'>
> & {
  /** The text that was sent. */
  tempMessages?: string;
  call?: RoomHistory;
  /** When the call was answered. */
  acceptTime?: Time;
};

export interface RecordChange {
  data: ChangedRoom;
  /** The kind of entry, or the outcome of a call. */
  kind: EntryKind;
  remarks?: CallingType;
}

declare module '@/core/EventBus' {
  interface Events {
    /** This device has done something in a conversation, or a call has ended there. */
    recordListChanged: RecordChange;
  }
}

/** Tells the messages tab and the open chat of a call or a sent entry. */
export const emitRecordListChanged = (
  data: ChangedRoom,
  kind: EntryKind,
  remarks?: CallingType,
): void => EventBus.emit('recordListChanged', { data, kind, remarks });

const callEndings: readonly EntryKind[] = ['missedCall', 'noAnswer', 'callEnded', 'declined'];

export const isCallEnding = (kind: EntryKind) => callEndings.includes(kind);

/** An unanswered call to this member: the only call that counts as unread. */
export const isMissed = ({ kind, remarks }: RecordChange) =>
  kind === 'missedCall' && remarks === CallingType.CallIn;
