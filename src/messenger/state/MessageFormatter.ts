import { sameId } from '@/core/sameId';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { clockText, dayText } from '@/core/time/dates';
import { getTimePeriod, type Time } from '@/core/time/periods';
import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import { Room } from '@/models/Room';
import { RoomHistory } from '@/models/RoomHistory';
import type { GlyphName } from '@/ui/IconSelection';
import type { ListedRoom } from '../lists/state/ListedRoom';

const { Type, GroupType } = RoomHistory;

const QUIET = 'rgba(255, 255, 255, 0.6)';
const LIKED = 'rgb(166, 102, 235)';
const { olGreen } = getTheme();

/** A caller who rang longer than this has got no answer; a shorter ring was called off. */
const RINGING_SECONDS = 30;

interface Preview {
  text: string;
  icon?: GlyphName;
}

type Kind = { key: MessageKey; icon?: GlyphName };

const callKinds = {
  [Type.CallEnded]: { key: 'callEnded', icon: 'icon_hand_up' },
  [Type.NoAnswer]: { key: 'noAnswer', icon: 'icon_missed' },
  [Type.MissedCall]: { key: 'missedCall', icon: 'icon_missed' },
  [Type.Declined]: { key: 'declineCall', icon: 'icon_missed' },
} as const satisfies Record<number, Kind>;

/** What a row says of the kinds that have no words of their own. */
const pairKinds: Partial<Record<number, Kind>> = {
  ...callKinds,
  [Type.Audio]: { key: 'audioMessage' },
  [Type.Gift]: { key: 'chatroomView_stickerSent' },
  [Type.Present]: { key: 'chatroomView2_presentSent' },
};
const clanKinds: Partial<Record<number, Kind>> = {
  [GroupType.gift]: { key: 'chatroomView_stickerSent' },
  [GroupType.present]: { key: 'chatroomView2_presentSent' },
};
/** The same as the room list names them. */
const namedKinds: Partial<Record<string, Kind>> = {
  audio: pairKinds[Type.Audio],
  gift: pairKinds[Type.Gift],
  present: pairKinds[Type.Present],
};

const say = ({ key, icon }: Kind): Preview => ({ text: Strings[key], icon });

const isOwn = (id: unknown) => sameId(id, session.user?.id);

const picturePreview = ({ latestRoomHistory }: ListedRoom): Preview => ({
  text: isOwn(latestRoomHistory?.userId)
    ? Strings.chatroomView2_pictureSent
    : Strings.chatroomView2_pictureReceive,
});

const detailText = ({ detail }: ListedRoom) =>
  typeof detail === 'object' ? JSON.stringify(detail) : (detail ?? '');

function newsPreview(room: ListedRoom): Preview {
  const { status, message = '' } = room.tempStatus ?? {};
  if (room.isGroupRoom) {
    if (status === GroupType.image) return picturePreview(room);
    const kind = clanKinds[status ?? -1];
    if (kind) return say(kind);
    return { text: status === GroupType.message ? message : '' };
  }
  if (status === Type.Message || status === Type.Like) return { text: message };
  if (status === Type.Image) return picturePreview(room);
  return say(pairKinds[status ?? -1] ?? callKinds[Type.CallEnded]);
}

function preview(room: ListedRoom): Preview {
  const { tempStatus, latestRoomHistory: latest, mode } = room;
  if (tempStatus) return newsPreview(room);
  if (!latest) return { text: mode === 'normal' ? detailText(room) : '' };
  const word = String(latest.roomType);
  if (word === 'picture') return picturePreview(room);
  if (word === 'call' || word === 'video_call')
    return say(callKinds[MessageFormatter.getMessageCallType(latest)]);
  const kind = namedKinds[word];
  return kind ? say(kind) : { text: detailText(room) };
}

/** Whether the member has not seen the newest, and whether that was a like. */
function newsIn(room: ListedRoom): 'none' | 'message' | 'like' {
  const { mode, state, unreadCount, tempStatus, latestRoomHistory: latest } = room;
  if (mode === 'normal') {
    const isNew = unreadCount !== 0 || tempStatus?.unread;
    return isNew && state !== Room.State.Block ? 'message' : 'none';
  }
  const isNewest =
    !latest?.updatedAt || Number(tempStatus?.updatedAt) > Date.parse(latest.updatedAt);
  if (tempStatus?.unread && isNewest) return tempStatus.status === Type.Like ? 'like' : 'message';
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
  /** 9:05 PM */
  getMesageTime: (time: Time): string => clockText(new Date(time)).replace(/^0/, ''),

  getMessageDay: dayText,

  /** When something last happened in a conversation: the time of today, or the day. */
  getTimeHint({ tempStatus, latestRoomHistory }: ListedRoom): string {
    if (tempStatus) return tempStatus.currentTime ?? '';
    const time = new Date(latestRoomHistory?.updatedAt ?? Date.now());
    return time.getTime() >= new Date().setHours(0, 0, 0, 0) ? clockText(time) : dayText(time);
  },

  /** What a conversation's row says of the newest entry, and how loud. */
  getMessageData: (room: ListedRoom) => ({
    timeHint: MessageFormatter.getTimeHint(room),
    ...preview(room),
    ...looks[newsIn(room)],
  }),

  /** The glyph and the words for one of the ways in which a call ends. */
  getCallLabel: (kind: unknown): Preview =>
    say(callKinds[kind as keyof typeof callKinds] ?? callKinds[Type.CallEnded]),

  /** How a call has ended, as this member sees it. */
  getMessageCallType(call: RoomHistory): keyof typeof callKinds {
    const { user, createdAt, stopTime, declineTime, hangupTime } = call;
    if (isOwn(user?.id)) {
      const isUnanswered = declineTime || getTimePeriod(createdAt, stopTime) > RINGING_SECONDS;
      return isUnanswered ? Type.NoAnswer : Type.CallEnded;
    }
    if (stopTime) return Type.MissedCall;
    if (declineTime) return Type.Declined;
    return hangupTime ? Type.CallEnded : Type.MissedCall;
  },
};
