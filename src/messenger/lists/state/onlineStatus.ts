/*
 * Turns the times at which members were last active into words and an online flag, and puts both
 * on the partners in a list of rooms. Times come in milliseconds and are compared in seconds.
 * Rooms that change are copied, the others are passed on as they are.
 */
import { getTimePeriodFromNow } from '@/core/time/periods';
import { serviceNow } from '@/core/time/serviceClock';
import { DAY_S, HOUR_S, MINUTE_S } from '@/core/time/units';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { ListedRoom } from '../ListedRoom';

const ONLINE_SECONDS = 300;

/**
 * Limit, unit and text, from the shortest span to the longest, since the first limit that is not
 * exceeded wins. 7200 seconds are over an hour but within a day, so they are divided by HOUR_S and
 * give 2 hours.
 */
const spans = [
  [HOUR_S, MINUTE_S, 'roomHistoryListView_LastSeenMins'],
  [DAY_S, HOUR_S, 'roomHistoryListView_LastSeenHrs'],
  [30 * DAY_S, DAY_S, 'roomHistoryListView_LastSeenDays'],
] as const;

/** The time since a member was active, in words; nothing after more than a month. */
export function statusParser(lastActive?: number): string {
  if (!lastActive) return '';
  const seconds = Math.floor((serviceNow() - lastActive) / 1000);
  // A time slightly in the future gives negative seconds and also lands here.
  if (seconds <= MINUTE_S) return Strings.roomHistoryListView_LastSeenOnline;
  const span = spans.find(([limit]) => seconds <= limit);
  if (!span) return '';
  const [, unit, key] = span;
  return Strings.formatString(Strings[key], Math.floor(seconds / unit));
}

/** Members' last presence, by their ids. */
export type LastActive = Readonly<Record<string, number | string>>;

/** Adds the presence service's data to the rooms' members. */
export const withOnlineStatus = (
  rooms: readonly ListedRoom[],
  lastActive: LastActive,
): readonly ListedRoom[] =>
  rooms.map((room) => {
    // An id without an entry gives NaN, which the next line treats like zero: the room keeps what
    // it had.
    const time = Number(lastActive[String(room.other?.id)]);
    if (!room.other || room.isGroupRoom || !time) return room;
    // The flag has a limit of its own, apart from the minute within which the words say the member
    // is active.
    const status: Partial<User> = {
      lastActive: String(time),
      online: getTimePeriodFromNow(time) < ONLINE_SECONDS,
      onlineStatus: statusParser(time),
    };
    // The copy keeps the prototype, so it still has the methods of User, which a spread would
    // drop. The user in the earlier list stays unchanged.
    const other = Object.assign(Object.create(Object.getPrototypeOf(room.other)), room.other);
    return { ...room, other: Object.assign(other, status) };
  });
