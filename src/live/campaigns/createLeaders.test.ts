/*
 * Runs createLeaders against a bare room with fake timers and a mocked client, and checks when the
 * row opens by itself and which ranking it chooses. Each enter() makes a new room and lets one
 * second pass, so the event is known and the first tick has run.
 */
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { HOUR } from '@/core/time/units';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore } from '../room/Room';
import { createLeaders } from './createLeaders';

const client = ApiClient.sharedInstance();
const fetchRanking = jest.spyOn(client, 'fetchEventCatnipRankings');
const EVENT_HOST = 5;
const at = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString();

async function enter(hostId: number) {
  const room = new RoomCore(
    { user: Object.assign(new User(), { id: hostId }) },
    {} as Navigator,
  ) as LiveRoom;
  // The ranking's choice reads room.pk for a contest, which RoomCore alone doesn't supply here.
  Object.assign(room, { pk: { get: () => ({}) } });
  const leaders = createLeaders(room);
  await jest.advanceTimersByTimeAsync(1_000);
  return { room, leaders };
}

beforeEach(() => {
  jest.useFakeTimers();
  // Has to be set before createLeaders runs, since that looks up the event's host at once.
  session.config = { pk_room_user_id: EVENT_HOST };
  // Started an hour ago and ending in an hour, so the event is running.
  jest.spyOn(client, 'getPkInfo').mockResolvedValue({
    ranking_data: { name_id: 'spring', start_at: at(-1), end_at: at(1) },
  });
  fetchRanking.mockReset().mockResolvedValue({ users: [{ id: 9, name: 'Mia' }] });
});
afterEach(() => jest.useRealTimers());

it('comes up by itself only with somebody to see, and asks again when it is opened', async () => {
  // Only the first request fails; the one after open() gets Mia.
  fetchRanking.mockRejectedValueOnce(new Error('offline'));
  const { room, leaders } = await enter(1);
  expect(leaders.get()).toMatchObject({ kind: 'event', isOpen: false, hasFailed: true });
  leaders.open();
  // Opening clears the failure at once, before the new list arrives.
  expect(leaders.get()).toMatchObject({ isOpen: true, hasFailed: false });
  await jest.advanceTimersByTimeAsync(0);
  expect(leaders.get().users).toMatchObject([{ id: 9 }]);
  room.close();

  // A new room has not come up yet, so this time the loaded list opens the row.
  const next = await enter(1);
  expect(next.leaders.get().isOpen).toBe(true);
  next.room.close();
});

it('knows the room that the event is about, where it is no news', async () => {
  for (const [host, isEventRoom, kind] of [
    [EVENT_HOST, true, undefined],
    [1, false, 'event'],
  ] as const) {
    const { room, leaders } = await enter(host);
    expect([leaders.get().isEventRoom, leaders.get().kind]).toEqual([isEventRoom, kind]);
    room.close();
  }
});
