import { EventBus } from '@/core/EventBus';
import type { Time } from '@/core/time/periods';
import type { Room } from '@/models/Room';
import { RoomHistory } from '@/models/RoomHistory';

/** Who placed a call, seen from this member. */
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
  /** What has happened: a `Type` of `RoomHistory`, in a clan's room a `GroupType`. */
  actionType: number;
  remarks?: CallingType;
}

declare module '@/core/EventBus' {
  interface Events {
    /** This device has done something in a conversation, or a call has ended there. */
    recordListChanged: RecordChange;
    /** Something else needs the microphone or the loudspeaker: a voice message that is being recorded is given up. */
    ChatRoomStopRecord: undefined;
  }
}

/** For calls and chats: the messages tab and the open chat show what has happened. */
export const emitRecordListChanged = (
  data: ChangedRoom,
  actionType: number,
  remarks?: CallingType,
): void => EventBus.emit('recordListChanged', { data, actionType, remarks });

const { MissedCall, NoAnswer, CallEnded, Declined } = RoomHistory.Type;
const callEndings: number[] = [MissedCall, NoAnswer, CallEnded, Declined];

export const isCallEnding = (actionType: number) => callEndings.includes(actionType);

/** Somebody has rung in vain: of all calls only this one is news to the member. */
export const isMissed = ({ actionType, remarks }: RecordChange) =>
  actionType === MissedCall && remarks === CallingType.CallIn;
