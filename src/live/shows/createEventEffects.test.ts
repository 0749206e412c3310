/*
 * Tests the event effects on a real RoomCore whose gifts, campaigns, API and database are fakes.
 * openRoom returns the room with two levers: give sends a gift to the listeners, rank replaces the
 * ranking and tells the watcher. What the code writes to the database is then read from the mocks'
 * calls.
 */
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore } from '../room/Room';
import { createEventEffects } from './createEventEffects';

const mockDatabase = { setRoomEffect: jest.fn(), setShowRankUser: jest.fn() };
const mockTotal = jest.fn();
jest.mock('@/api/ApiClient', () => ({
  ApiClient: { sharedInstance: () => ({ fetchStreamerEventCatnip: () => mockTotal() }) },
}));
jest.mock('@/realtime/FirebaseManager', () => ({
  FirebaseManager: {
    // createEventEffects asks for this instance as it loads, before mockDatabase has its value,
    // because Jest lifts the mocks above the imports. The arrows put off reading it until a call.
    sharedInstance: () => ({
      setRoomEffect: (effect: object) => mockDatabase.setRoomEffect(effect),
      setShowRankUser: (names: object) => mockDatabase.setShowRankUser(names),
    }),
  },
}));

type React = (message: object) => void;

function openRoom() {
  const host = Object.assign(new User(), { id: 1, name: 'Mia' });
  const room = new RoomCore({ user: host, isHost: true }, {} as Navigator) as LiveRoom;
  const players: React[] = [];
  let ranking: object[] = [];
  let tell = () => {};
  const totals = {
    get: () => ({ giftRanking: ranking }),
    watch: (react: () => void) => (tell = react),
  };
  // Collects the listeners, since more than one effect may follow the gifts.
  const gifts = { onGift: (react: React) => void players.push(react), totals };
  Object.assign(room, { gifts, campaigns: { current: () => undefined } });
  createEventEffects(room);
  return {
    room,
    give: (name: string, coin: number, to = 1) => {
      for (const react of players) react({ gift: { name, coin }, receiveUser: { id: to } });
    },
    rank(next: object[]) {
      // Set before telling, because the watcher reads the ranking through get.
      ranking = next;
      tell();
    },
  };
}
/**
 * A timer runs after the promises that are already settled, so the faked answer has been worked
 * through by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));
const kinds = () => mockDatabase.setRoomEffect.mock.calls.map(([{ rain_type_v2 }]) => rain_type_v2);

beforeEach(() => {
  jest.clearAllMocks();
  session.user = Object.assign(new User(), { id: 1, favorLanguages: [1] });
  // The span is wide enough for the event to be running whenever the tests are.
  const runs = { start_time: '2000-01-01', end_time: '2099-01-01', version: 1 };
  const rain = { type: 'roomEffect' as const, use_event: 'rocket', filter_languages: 1 };
  session.config = {
    radio_rewards_room_effect: [
      { ...runs, ...rain, rain_types: ['drops', 'flood'], thresholds: [500, 9000] },
    ],
  };
});

it('lets it rain once for each threshold that the gifts of the event reach', async () => {
  mockTotal.mockResolvedValue({ users: [{ catnip: 400 }] });
  const { room, give } = openRoom();
  room.about.change({ phase: 'open', regionId: 1 });
  // The service has not answered yet.
  give('gold_rocket', 60);
  // Now 400 from before and 60 from the wait make 460, below the 500 for drops.
  await settle();
  give('rose', 900);
  // Neither gift counts: a rose isn't of the event, and the other goes to somebody else.
  give('gold_rocket', 900, 2);
  expect(kinds()).toEqual([]);
  // The totals are 499, 500, 600 and 9600: drops at 500, nothing new at 600, and flood past 9000.
  for (const coin of [39, 1, 100, 9000]) give('gold_rocket', coin);
  expect(kinds()).toEqual(['drops', 'flood']);
  room.close();
});

it.each([
  [4999, 'drops'],
  [5000, 'flood'],
])('takes %d in an event that has begun anew for "%s"', async (catnip, kind) => {
  mockTotal.mockResolvedValue({ users: [{ catnip }], ranking_type: 'new' });
  const { room } = openRoom();
  room.about.change({ phase: 'open', regionId: 1 });
  await settle();
  // 4999 stays as it is and reaches 500; 5000 counts as 10000 and so reaches 9000.
  expect(kinds()).toEqual([kind]);
  room.close();
});

it('names those who have given most in an event, and nobody without one', () => {
  const { room, rank } = openRoom();
  const sender = (name: string, fools?: number) => ({ user: { name }, catnip_sent: 9, fools });
  rank([sender('Theo')]);
  expect(mockDatabase.setShowRankUser).not.toHaveBeenCalled();
  // The same ranking twice must lead to one write. Bo comes first with 50 though listed last, and
  // Theo has no amount in this event.
  for (const _ of [1, 2]) rank([sender('Theo'), sender('Ann', 5), sender('Bo', 50)]);
  const names = { audience: { name: 'Bo', avatar: '' }, audience1: { name: 'Ann', avatar: '' } };
  expect(mockDatabase.setShowRankUser.mock.calls).toEqual([[{ host: { name: 'Mia' }, ...names }]]);
  room.close();
});
