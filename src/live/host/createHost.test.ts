/*
 * Checks the lock on following and the expiry of the hourly rank, on a real room core with stubbed
 * messages and gifts. Each test builds its room anew under fake timers, and the host's first
 * requests are made to fail, so no service data comes in. Closing the room and ending the room
 * step afterwards keeps the tests apart.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { takeRoomStep } from '@/core/session/liveRoom';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore } from '../room/Room';
import { createHost } from './createHost';

const mockAlert = jest.fn();
// Jest moves this call above the constants, so the arrow function is needed to reach mockAlert
// only once an alert is raised.
jest.mock('@/ui/dialogs/Alerts', () => ({
  Alerts: { failure: (error: unknown) => mockAlert(error) },
}));
const client = ApiClient.sharedInstance();
const followUser = jest.spyOn(client, 'followUser');

const messages = { sendFollowMessage: jest.fn(), append: jest.fn(), setDonatorsRanking: jest.fn() };
let room: LiveRoom;
let host: ReturnType<typeof createHost>;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(client, 'fetchProfessionUser').mockRejectedValue(new Error());
  jest.spyOn(client, 'fetchProfessionsRanking').mockRejectedValue(new Error());
  jest.spyOn(client, 'fetchDonatorsRanking').mockRejectedValue(new Error());
  const user = Object.assign(new User(), { id: 7 });
  room = new RoomCore({ user }, {} as Navigator) as LiveRoom;
  // Must come before createHost, which takes the messages from the room at once.
  Object.assign(room, { messages, gifts: { given: { get: () => ({}) } } });
  host = createHost(room);
  room.about.change({ followUI: false });
  takeRoomStep('join', 7);
});
afterEach(() => {
  room.close();
  takeRoomStep('end');
  jest.useRealTimers();
});

it('follows the host once, however often it is pressed, and only when the service agrees', async () => {
  followUser.mockRejectedValueOnce(new ServerError({ message: 'Busy' })).mockResolvedValue({});
  // The second call finds the first still pending and is dropped.
  await Promise.all([host.followControl(), host.followControl()]);
  expect(followUser).toHaveBeenCalledTimes(1);
  expect([mockAlert.mock.calls.length, room.about.get().followUI]).toEqual([1, false]);

  await host.followControl();
  expect(room.about.get().followUI).toBe(true);
  expect(messages.sendFollowMessage).toHaveBeenCalledTimes(1);
});

it('tells the place in the hour only while it is news', () => {
  const place = () => host.standing.get().hourRanking;
  const tell = (current_ranking: number, secondsAgo = 0) =>
    EventBus.emit('RadioHourlyRanking', {
      current_ranking,
      timestamp: Date.now() - secondsAgo * 1000,
    });
  tell(5, 200);
  expect(place()).toBe('-');
  tell(5, 100);
  jest.advanceTimersByTime(60_000);
  tell(4);
  // The first rank had 80 s left, so its timer would fire in this stretch if the newer record had
  // not cancelled it.
  jest.advanceTimersByTime(170_000);
  expect(place()).toBe(4);
  // Now 190 s have passed since the record, more than its three minutes.
  jest.advanceTimersByTime(20_000);
  expect(place()).toBe('-');
  tell(0);
  expect(place()).toBe('-');
});
