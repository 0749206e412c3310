/*
 * Feeds small lists of rooms and single entries to the list functions, then checks the order of
 * ids, the unread counts and the words the formatter gives for a row. The functions return a new
 * list, so a result can be fed into the next call, as some tests do. The member is set again
 * before each test, because the place of the clan's row and the sender of a picture are read from
 * the session.
 */
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { Room } from '@/models/Room';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import { MessageFormatter } from '../../state/MessageFormatter';
import type { ListedRoom } from '../ListedRoom';
import { applyChange, applyClanNews, applyNews, isAbout, isAllRead, markRead } from './changes';

/**
 * The partner's id is a hundred times the room's, so room 1 is Ann's (100) and news without a room
 * can be matched to it by sender.
 */
const room = (id: number, fields: Partial<ListedRoom> = {}): ListedRoom =>
  Object.assign(new Room(), {
    id,
    mode: 'normal',
    unreadCount: 0,
    other: Object.assign(new User(), { id: id * 100 }),
    ...fields,
  });
const ids = (rooms: readonly ListedRoom[]) => rooms.map(({ id }) => id);
const says = (one?: ListedRoom) => one && MessageFormatter.getMessageData(one);
const clan = room(9, { isGroupRoom: true, mode: 'professional' });
const ann = { id: 100, name: 'Ann' };

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  session.user = Object.assign(new User(), { id: 1 });
});

it('brings a conversation to the top with what was written', () => {
  const rooms = [room(3), room(2), room(1)];
  const [first, ...others] = applyNews(
    rooms,
    { kind: 'message', id: 1, message: 'hi', user: ann },
    true,
  );
  expect([first?.id, ...ids(others)]).toEqual([1, 3, 2]);
  expect(says(first)).toMatchObject({ text: 'hi', weight: 'bold' });
});

// The held entry is Ann's 'hi' at second 5, with one unread. The same second, text and sender mean
// the same entry, and second 4 is older, so both stay at 1. Second 6 is newer, and at second 5 the
// text 'you' differs, so both count up to 2.
it.each([
  ['an entry that came with the list', 5, 'hi', 1],
  ['an older one', 4, 'well', 1],
  ['a newer one', 6, 'hi', 2],
  ['another of the same moment', 5, 'you', 2],
])('counts %s', (_, second, message, unreadCount) => {
  const at = (time: number) => new Date(2027, 2, 5, 9, 0, time).toISOString();
  const latestRoomHistory = Object.assign(new RoomHistory(), {
    userId: ann.id,
    message: 'hi',
    createdAt: at(5),
  });
  // Room 2 starts in second place, so the check of the first row also shows that an entry already
  // known still brings its conversation to the top.
  const rooms = [room(1), room(2, { unreadCount: 1, latestRoomHistory })];
  const news = { kind: 'message', id: 2, message, user: ann, created_at: at(second) } as const;
  const [first] = applyNews(rooms, news, true);
  expect(first).toMatchObject({ id: 2, unreadCount });
  // A repeated entry changes nothing.
  expect(applyNews(first ? [first] : [], news, true)[0]).toMatchObject({ unreadCount });
});

it('leaves the own clan first', () => {
  // The group's id (5) need not equal the clan room's (9): it is enough that the member has a
  // group and that a group room heads the remaining rows.
  session.user = Object.assign(new User(), { id: 1, groupConfig: { group_id: 5 } });
  const rooms = [clan, room(2), room(1)];
  expect(ids(applyNews(rooms, { kind: 'message', id: 1, user: ann }, true))).toEqual([9, 1, 2]);
  const news = { kind: 'present', group_room_id: 9, message: '' } as const;
  // The clan's row is put second here to show that its news change the row but not its place.
  const told = applyClanNews([room(2), clan], news, true);
  expect(ids(told)).toEqual([2, 9]);
  expect(says(told[1])).toMatchObject({ text: 'Sent a Gift', weight: 'bold' });
});

it('finds the conversation of a voice by its room, or else by who speaks', () => {
  const rooms = [room(2), room(1)];
  const voice = { kind: 'audio', id: 7777, user: ann } as const;
  // Ann is the partner of room 1, yet a named room 2 wins over the sender. The entry's own id,
  // 7777, is never taken for a room, since the ids of voices do not name one.
  expect(ids(applyNews(rooms, { ...voice, room_id: 2 }, true))).toEqual([2, 1]);
  expect(ids(applyNews(rooms, voice, true))).toEqual([1, 2]);
  expect(isAbout({ roomId: 1, userId: 100 }, { ...voice, room_id: 2 })).toBe(false);
  expect(isAbout({ roomId: 1, userId: 100 }, voice)).toBe(true);
});

it('begins a conversation that was not there, ready to be opened', () => {
  // A gift's id is the entry's, so the new row must take its id from room_id, 5, for the
  // conversation to open.
  const news = { kind: 'gift', id: 7777, room_id: 5, mode: 'professional', user: ann } as const;
  const [first] = applyNews([room(1)], news, true);
  expect(first).toMatchObject({ id: 5, mode: 'professional', other: { id: 100, name: 'Ann' } });
  expect(says(first)).toMatchObject({ text: 'Sent a sticker', weight: 'bold' });
});

it('tells a picture that was sent from one that has come', () => {
  const rooms = [room(1)];
  const sent = applyChange(rooms, { data: { id: 1 }, kind: 'picture' }, false);
  expect(says(sent[0])?.text).toBe('Send a photo');
  // Neither entry has a time, so the second cannot pass for a known one. It replaces the sender,
  // the member, with Ann, and the wording follows the sender.
  const got = applyNews(sent, { kind: 'picture', id: 1, room_id: 1, user: ann }, true);
  expect(says(got[0])?.text).toBe('Sent you a photo');
});

it('marks one conversation read, and says when all are', () => {
  const rooms = [room(1, { unreadCount: 2 }), room(2)];
  expect(isAllRead(rooms)).toBe(false);
  expect(isAllRead(markRead(rooms, 1))).toBe(true);
});
