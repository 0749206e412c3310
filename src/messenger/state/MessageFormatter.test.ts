/*
 * Checks the formatter's times, call outcomes and row looks in three tables, against a clock fixed
 * at `NOW` and a session whose member is `me`. Entries by `me` count as own, those by `other` as
 * received.
 */
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { Room } from '@/models/Room';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import { tempStatusOf } from '../lists/ListedRoom';
import { MessageFormatter } from './MessageFormatter';

/**
 * 5 March 2027, 9:05 in local time, as months count from 0. Local dates keep the expected clock
 * texts the same in any time zone.
 */
const NOW = new Date(2027, 2, 5, 9, 5);
const me = Object.assign(new User(), { id: 1 });
const other = Object.assign(new User(), { id: 2 });
const history = (fields: Partial<RoomHistory>) => Object.assign(new RoomHistory(), fields);
const room = (fields: Partial<Room>) => Object.assign(new Room(), { mode: 'normal' }, fields);

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  session.user = me;
});
afterEach(() => jest.useRealTimers());

// The columns are the time, the row's hint, the clock and the day. Today begins at midnight
// inclusive, and a later day also gets a clock as its hint. The last time is one millisecond too
// early for yesterday.
it.each([
  [new Date(2027, 2, 5, 0, 0), '12:00 AM', '12:00 AM', 'Today'],
  [new Date(2027, 2, 6, 13, 7), '1:07 PM', '1:07 PM', 'Mar 6, 2027'],
  [new Date(2027, 2, 4, 23, 59), 'Yesterday', '11:59 PM', 'Yesterday'],
  [new Date(2027, 2, 4, 0, 0), 'Yesterday', '12:00 AM', 'Yesterday'],
  [new Date(2027, 2, 3, 23, 59, 59, 999), 'Mar 3, 2027', '11:59 PM', 'Mar 3, 2027'],
])('writes %s', (time, hint, clock, day) => {
  const latestRoomHistory = history({ updatedAt: time.toISOString() });
  expect(MessageFormatter.getTimeHint(room({ latestRoomHistory }))).toBe(hint);
  expect(MessageFormatter.getMesageTime(time)).toBe(clock);
  expect(MessageFormatter.getMessageDay(time)).toBe(day);
});

/**
 * Counts from `NOW` and not from the running clock, because the tables are built before
 * `beforeEach` sets the fake time.
 */
const at = (seconds: number) => new Date(NOW.getTime() + 1000 * seconds).toISOString();

// The limits are strict: 31 s is over the 30 s of ringing, 30 s is not, and 61 s is over the
// longest ring of 60. `stopTime` outweighs `hangupTime` for a received call.
it.each([
  ['rang 31 s in vain', me, { stopTime: at(31) }, 'noAnswer'],
  ['called off after 30 s', me, { stopTime: at(30) }, 'callEnded'],
  ['declined by the other', me, { declineTime: at(1) }, 'noAnswer'],
  ['declined here', other, { declineTime: at(1) }, 'declined'],
  ['talked', other, { hangupTime: at(9) }, 'callEnded'],
  ['stopped ringing here', other, { stopTime: at(9), hangupTime: at(9) }, 'missedCall'],
  ['without any end', other, { createdAt: at(-61) }, 'missedCall'],
  ['ringing still', other, {}, 'callEnded'],
  ['going on elsewhere', other, { createdAt: at(-61), acceptTime: at(-50) }, 'callEnded'],
])('a call that was %s', (_, user, times, kind) => {
  // `times` comes last, so a row can replace `createdAt`.
  const call = history({ user, createdAt: at(0), ...times });
  expect(MessageFormatter.getMessageCallType(call)).toBe(kind);
});

const like = history({ roomType: 'like', updatedAt: at(0) });
const GREEN = '#0FCC8A';
const PURPLE = 'rgb(166, 102, 235)';
const GREY = 'rgba(255, 255, 255, 0.6)';

// A missing count is unread for a friend's room, where anything but 0 is, but not for a host's,
// where it must exceed 0. The older news keep their words, yet lose the emphasis: their date of 0
// is before the like at `NOW`.
it.each([
  ['a friend’s room without a count', room({}), GREEN, ''],
  ['a muted one', room({ unreadCount: 3, state: 'block', detail: 'x' }), GREY, 'x'],
  ['a host’s room without a count', room({ mode: 'professional' }), GREY, ''],
  [
    'an unread like without words',
    room({ mode: 'professional', unreadCount: 1, latestRoomHistory: like }),
    PURPLE,
    '👋',
  ],
  [
    'an object as preview',
    room({
      unreadCount: 0,
      detail: { a: 1 },
      latestRoomHistory: history({ roomType: 'message' }),
    }),
    GREY,
    '{"a":1}',
  ],
  [
    'news that are older than the newest entry',
    {
      ...room({ mode: 'professional', unreadCount: 0, latestRoomHistory: like }),
      tempStatus: { ...tempStatusOf('like', true, 'hey'), updatedAt: new Date(0) },
    },
    GREY,
    'hey',
  ],
  [
    'a clan’s donation',
    {
      ...room({ unreadCount: 0, isGroupRoom: true }),
      tempStatus: tempStatusOf('donation', false),
    },
    GREY,
    '',
  ],
])('shows %s', (_, listed, color, text) => {
  // Compares just these two fields; the time hint, weight and icon may be anything.
  expect(MessageFormatter.getMessageData(listed)).toMatchObject({ color, text });
});
