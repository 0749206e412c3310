/*
 * Runs the hook against a mocked client and a fake clock, sends it events over the real event bus,
 * and reads the rows of the professional list. Each test unmounts the hook at its end, so that its
 * listeners and timers do not reach into the next one.
 */
import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { Room } from '@/models/Room';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import { CallingType, emitRecordListChanged } from '../../recordListChanged';
import { useRecordLists } from './useRecordLists';

const client = ApiClient.sharedInstance();
const ann = { id: 100, name: 'Ann' };
const at = (minute: number) => new Date(2027, 2, 5, 9, minute).toISOString();
/**
 * Every room has Ann as its partner unless a test says otherwise, so an event that names only her
 * id concerns all rows.
 */
const room = (id: number, fields: Partial<Room> = {}) =>
  Object.assign(new Room(), {
    id,
    mode: 'professional',
    unreadCount: 0,
    other: Object.assign(new User(), ann),
    ...fields,
  });

let others: Room[];
/**
 * The variable is read at each call, so a test changes what the service holds by assigning a new
 * array. The friends list stays empty.
 */
const rooms = jest
  .spyOn(client, 'fetchRooms')
  .mockImplementation(async ({ type }) => (type === 'normal' ? [] : others));
jest.spyOn(client, 'fetchVoiceRooms').mockResolvedValue([]);
jest.spyOn(client, 'clearFriendUnreadCount').mockResolvedValue({});

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.useFakeTimers();
  session.user = Object.assign(new User(), { id: 1 });
  // Room 6 is muted: its news mark the row but must not reach the callback.
  others = [room(5), room(6, { state: 'block' })];
});
afterEach(() => jest.useRealTimers());

/**
 * Advancing by zero still lets pending promises settle, which is enough for a load that succeeds
 * at once.
 */
const pass = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
async function show(onStarNews = () => {}) {
  const { result, unmount } = renderHook(() => useRecordLists(onStarNews));
  await pass();
  const { professional } = result.current.lists;
  return { get: professional.get, unmount };
}

it('asks again until the lists have come, and after a lost connection', async () => {
  // One load calls fetchRooms twice, for the normal and the professional list, so two rejections
  // make the whole first attempt fail.
  rooms.mockRejectedValueOnce(new TypeError()).mockRejectedValueOnce(new TypeError());
  const { get, unmount } = await show();
  expect(get().status).toBe('failed');
  await pass(2_000);
  expect(get().rows).toHaveLength(2);

  others = [room(7), ...others];
  // The reload after missed news fails too. The two rows already there must stay until the next
  // attempt brings the third.
  rooms.mockRejectedValueOnce(new TypeError()).mockRejectedValueOnce(new TypeError());
  act(() => EventBus.emit('NewsMissed'));
  await pass();
  expect(get().rows).toHaveLength(2);
  await pass(2_000);
  expect(get().rows).toHaveLength(3);
  unmount();
  rooms.mockClear();
  await pass(60_000);
  expect(rooms).not.toHaveBeenCalled();
});

it('marks what is new to the member, and nothing else', async () => {
  const tell = jest.fn();
  const { get, unmount } = await show(tell);
  const unread = () => get().rows.filter(({ tempStatus }) => tempStatus?.unread).length;
  const news = { kind: 'message', mode: 'professional', user: ann, message: 'hi' };
  // First a muted room, then an entry by the member: neither may call back. Only Ann's entry in
  // room 5 does.
  act(() => EventBus.forward('pairEntry', { ...news, room_id: 6 }));
  act(() => EventBus.forward('pairEntry', { ...news, room_id: 5, user: { id: 1 } }));
  expect(tell).not.toHaveBeenCalled();
  act(() => EventBus.forward('pairEntry', { ...news, room_id: 5 }));
  expect(tell).toHaveBeenCalledTimes(1);

  const call = { id: 5, mode: 'professional' };
  // Rows 5 and 6 are both unread by now. The ended call gives row 5 a read status, which leaves 1,
  // and an unanswered outgoing call is not news either. The missed incoming call marks row 5
  // again, which makes 2.
  act(() => emitRecordListChanged(call, 'callEnded', CallingType.CallIn));
  act(() => emitRecordListChanged(call, 'missedCall', CallingType.CallOut));
  expect(unread()).toBe(1);
  act(() => emitRecordListChanged(call, 'missedCall', CallingType.CallIn));
  expect(unread()).toBe(2);
  unmount();
});

it('shows a conversation read as far as the member has seen it', async () => {
  const latestRoomHistory = Object.assign(new RoomHistory(), { createdAt: at(5) });
  others = [room(5, { unreadCount: 2, latestRoomHistory })];
  const { get, unmount } = await show();
  const see = (minute: number) =>
    act(() => EventBus.emit('ConversationSeen', { roomId: 5, latest: { createdAt: at(minute) } }));
  // The row's entry is from minute 5. Seen as far as minute 4, it is still later and the count
  // stays 2; at minute 5 it no longer is, and the count drops to 0.
  see(4);
  expect(get().rows[0]).toMatchObject({ unreadCount: 2 });
  see(5);
  expect(get().rows[0]).toMatchObject({ unreadCount: 0 });
  unmount();
});

it('knows whom the member has liked, wherever that was', async () => {
  const { get, unmount } = await show();
  act(() => EventBus.forward('likeUser', { likedId: ann.id }));
  expect(get().rows.map(({ liked }) => liked)).toEqual([true, true]);
  unmount();
});
