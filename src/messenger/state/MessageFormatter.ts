import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { clockText, dayText } from '@/core/time/dates';
import { getTimePeriod, getTimePeriodFromNow, type Time } from '@/core/time/periods';
import { serviceNow } from '@/core/time/serviceClock';
import { type EntryKind, kindOf } from '@/models/entryKinds';
import { Room } from '@/models/Room';
import type { RoomHistory } from '@/models/RoomHistory';
import type { ListedRoom } from '../lists/ListedRoom';
import { lineOf } from './entryWords';

const QUIET = 'rgba(255, 255, 255, 0.6)';
const LIKED = 'rgb(166, 102, 235)';
const { olGreen } = getTheme();

/** A longer ring counts as unanswered, a shorter one as called off. */
const RINGING_SECONDS = 30;
/** Seconds after which no call rings any more. */
const LONGEST_RING = 60;

function preview({ tempStatus, latestRoomHistory: latest, detail = '', ...room }: ListedRoom) {
  const isOwn = equalMe({ id: latest?.userId });
  if (tempStatus) return lineOf(tempStatus.kind, { text: tempStatus.message, isOwn });
  const text = typeof detail === 'object' ? JSON.stringify(detail) : detail;
  if (!latest) return { text: room.mode === 'normal' ? text : '' };
  return lineOf(MessageFormatter.getMessageKind(latest), { text, isOwn });
}

/** Whether there is an unread entry, and whether it is a like. */
function newsIn(room: ListedRoom): 'none' | 'message' | 'like' {
  const { mode, state, unreadCount, tempStatus, latestRoomHistory: latest } = room;
  if (mode === 'normal') {
    const isNew = unreadCount !== 0 || tempStatus?.unread;
    return isNew && state !== Room.State.Block ? 'message' : 'none';
  }
  const isNewest =
    !latest?.updatedAt || Number(tempStatus?.updatedAt) > Date.parse(latest.updatedAt);
  if (tempStatus?.unread && isNewest) return tempStatus.kind === 'like' ? 'like' : 'message';
  if (Number(unreadCount) > 0) return latest?.roomType === 'like' ? 'like' : 'message';
  return 'none';
}

const looks = {
  none: { color: QUIET, weight: 'normal' },
  message: { color: olGreen, weight: 'bold' },
  like: { color: LIKED, weight: 'bold' },
} as const;

/** Turns times and conversations into the short texts that the member reads. */
export const MessageFormatter = {
  getMesageTime: (time: Time): string => clockText(new Date(time)),

  getMessageDay: dayText,

  /** The time of the latest event in a conversation, or its day before today. */
  getTimeHint({ tempStatus, latestRoomHistory, updatedAt }: ListedRoom): string {
    if (tempStatus) return tempStatus.currentTime ?? '';
    const time = new Date(latestRoomHistory?.updatedAt ?? updatedAt ?? serviceNow());
    return time.getTime() >= new Date(serviceNow()).setHours(0, 0, 0, 0)
      ? clockText(time)
      : dayText(time);
  },

  /** A row's text for the newest entry, and its emphasis. */
  getMessageData: (room: ListedRoom) => ({
    timeHint: MessageFormatter.getTimeHint(room),
    ...preview(room),
    ...looks[newsIn(room)],
  }),

  /** The kind of an entry; for calls, the outcome. Kinds unknown to this version are read as texts. */
  getMessageKind(entry: RoomHistory, isClan = false): EntryKind {
    const kind = kindOf(entry.roomType, isClan) ?? 'message';
    const isCall = kind === 'call' || kind === 'video_call';
    return isCall ? MessageFormatter.getMessageCallType(entry) : kind;
  },

  /** The outcome of a call for this member. */
  getMessageCallType(call: RoomHistory): EntryKind {
    const { user, createdAt, acceptTime, stopTime, declineTime, hangupTime } = call;
    if (equalMe(user)) {
      const isUnanswered = declineTime || getTimePeriod(createdAt, stopTime) > RINGING_SECONDS;
      return isUnanswered ? 'noAnswer' : 'callEnded';
    }
    if (stopTime) return 'missedCall';
    if (declineTime) return 'declined';
    // The member's other phone may have answered, or it still rings.
    const isMissed = !hangupTime && !acceptTime && getTimePeriodFromNow(createdAt) > LONGEST_RING;
    return isMissed ? 'missedCall' : 'callEnded';
  },
};
