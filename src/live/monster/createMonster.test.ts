/*
 * Runs the whole monster part against a real room core, with the service, the store and the
 * dialogs replaced by mocks. Events go in through the bus and through a map of message reactions,
 * and the results are read from the part's state and the mocks' calls. Time is faked, so each test
 * moves the clock itself, and the seconds add up within a test.
 */
import { EventBus } from '@/core/EventBus';
import { takeRoomStep } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import type { MessageType } from '@/realtime/liveMessages';
import type { RoomMessage } from '../messages/ChatLine';
import { type LiveRoom, RoomCore } from '../room/Room';
import { createMonster } from './createMonster';
import { MonsterAttackMode } from './state/attackModes';

/**
 * Jest lifts `jest.mock` above these constants and lets its factories use outer names that begin
 * with "mock". The arrow functions below read them only when called, after they have been set.
 */
const mockAttack = jest.fn();
const mockCans = jest.fn();
const mockDraw = jest.fn();
const mockStore = jest.fn();
const mockReport = jest.fn();
const mockTreasure = jest.fn();
const mockAlert = jest.fn();
const price = (type: string, coin: number) => ({ type, coin, state: 'release' });
jest.mock('@/api/ApiClient', () => ({
  ApiClient: {
    sharedInstance: () => ({
      radioMonsterAttack: (...sent: unknown[]) => mockAttack(...sent),
      radioMonsterChestDraw: (...sent: unknown[]) => mockDraw(...sent),
      fetchCoin: async () => mockCans(),
    }),
  },
}));
jest.mock('@/realtime/FirebaseManager', () => ({
  FirebaseManager: {
    sharedInstance: () => ({
      // Two weapons for 10 and 100 cans. The first test strikes without selecting and expects the
      // one for 10.
      getRadioMonsterAttack: async () => [price('low_attack', 10), price('high_attack', 100)],
    }),
  },
}));
jest.mock('@/ui/dialogs/Alerts', () => ({
  Alerts: { alert: (...words: unknown[]) => mockAlert(...words) },
}));
jest.mock('@/purchase/PurchaseController', () => ({
  PurchaseController: class {
    showCoin = mockStore;
  },
}));
// Does nothing, so no picture is fetched when the monster arrives.
jest.mock('../files/localFiles', () => ({ localFiles: { prepare: () => {} } }));
jest.mock('./components/MonsterLeaderboardDialog', () => ({
  MonsterLeaderboardDialog: { show: (...shown: unknown[]) => mockReport(...shown) },
}));
jest.mock('./components/RadioMonsterTreasureDialog', () => ({
  RadioMonsterTreasureDialog: { show: (...shown: unknown[]) => mockTreasure(...shown) },
}));

// One test compares a chat message word for word, so the English texts have to be there first.
beforeAll(() => loadStrings('en'));

const sayToAll = jest.fn();
let room: LiveRoom;
let monster: ReturnType<typeof createMonster>;
/**
 * Stands in for the room's messages: one reaction for each type, a later one replacing the
 * earlier.
 */
let hear: Map<MessageType, (message: RoomMessage) => void>;

/**
 * Counts from the faked clock, so it has to be called after the fake timers are set.
 */
const at = (seconds: number) => new Date(Date.now() + seconds * 1_000).toISOString();
/**
 * The async variant also lets promises settle between the timers, so even `pass(0)` is useful for
 * pending answers.
 */
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1_000);
/**
 * Health is keyed by the monster's `banner_id`, here 5.
 */
const health = (hp: number) => EventBus.emit('RadioRoomRadioMonsterCurrentHp', { 5: hp });
const say = (type: MessageType, rest = {}) => hear.get(type)?.({ type, ...rest });
/**
 * Takes the monster of the moment. Without one it does nothing, so a test that expects no attack
 * must know that a monster is there.
 */
const strike = async () => {
  const { monster: shown } = monster.life.get();
  if (shown) await monster.attack.strike(shown);
};

beforeEach(async () => {
  // Comes before the room is built, so that the room's timers run on the faked clock.
  jest.useFakeTimers();
  jest.clearAllMocks();
  // 120 cans pay for either weapon once.
  session.user = Object.assign(new User(), { id: 7, coin: 120 });
  session.config = {};
  hear = new Map();
  const host = Object.assign(new User(), { id: 1, name: 'Mina, 24' });
  room = new RoomCore({ user: host }, {} as Navigator) as LiveRoom;
  const count = (type: MessageType, react: (message: RoomMessage) => void) => hear.set(type, react);
  // Must precede `createMonster`, which registers its bomb reaction at once.
  Object.assign(room, { messages: { count, say: sayToAll } });
  room.about.change({ regionId: 1, roomHistoryId: 11 });
  monster = createMonster(room);
  const entry = { banner_id: 5, max_hp: 1_000, filter_languages: 1, version: 1 };
  // The data event only stores the list; the health that follows makes the monster part look at
  // it. Entry 4 has no times, so entry 5 is the one that comes.
  EventBus.emit('RadioRoomRadioMonsterData', [
    { banner_id: 4 },
    { ...entry, start_time: at(-5), end_time: at(300) },
  ]);
  health(900);
  await pass(0);
});
afterEach(() => {
  // The room is closed while the clock is still faked, so its timers are cleared where they were
  // made.
  room.close();
  jest.useRealTimers();
});

it('takes the cans that the service has taken, and none before', async () => {
  // The service takes 12 although the price is 10. The spent credit must follow the 12, and the
  // balance must be the fetched 208, not 120 − 12 = 108.
  mockAttack.mockResolvedValueOnce({ success: true, amount: 12 });
  mockCans.mockReturnValue(208);
  await strike();
  expect(mockAttack).toHaveBeenCalledWith(
    expect.objectContaining({ monster_name_id: 5, coin: 10, type: 'low_attack', room_id: 11 }),
    expect.anything(),
  );
  await pass(0);
  // Some cans were earned meanwhile.
  expect([session.user?.coin, room.spentCredit]).toEqual([208, 12]);
  expect(sayToAll).toHaveBeenCalledWith({
    type: 'monster',
    text: 'hit the monster with a bullet (10)',
  });
  expect(monster.attack.get()).toMatchObject({ isHit: true, isShot: true });
  await pass(1);
  expect(monster.attack.get()).toMatchObject({ isHit: false, isShot: false });

  monster.attack.select(MonsterAttackMode.HighAttack);
  const offline = new Error('offline');
  mockAttack.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline);
  mockAttack.mockResolvedValueOnce({ success: false });
  // Neither failed strike may change the cans or write to the room, and each has to leave a hint.
  // That is why the balance is still 208 and the count of messages still 1 afterwards.
  for (const _ of [1, 2]) {
    await strike();
    expect(room.hint.get().shown?.text).toBeTruthy();
  }
  expect([session.user?.coin, sayToAll.mock.calls.length]).toEqual([208, 1]);
});

it('leads to the store instead of sending what the member can’t pay', async () => {
  monster.attack.select(MonsterAttackMode.HighAttack);
  // One can short of the 100 needed. The fetched balance says 99 too, so asking the service
  // doesn't help the member.
  session.user = Object.assign(new User(), { id: 7, coin: 99 });
  mockCans.mockReturnValueOnce(99);
  await strike();
  expect([mockStore.mock.calls.length, mockAttack.mock.calls.length]).toEqual([1, 0]);
});

it('plays one bomb after the other, and none of them to the next monster', async () => {
  // Each bomb has 3 s. The first plays until second 3, then the second one takes over with the
  // next number. The death at that point drops the third, while the second still plays at second
  // 4. At second 7 nothing is left.
  for (const _ of [1, 2, 3]) say('monster_high_attack_marquee');
  const first = monster.bombs.get()?.number;
  await pass(3);
  expect(monster.bombs.get()?.number).toBe(Number(first) + 1);
  health(0);
  await pass(1);
  expect(monster.bombs.get()).toBeDefined();
  await pass(3);
  expect(monster.bombs.get()).toBeUndefined();
  // A bomb reported after the death isn't even queued.
  say('monster_high_attack_marquee');
  expect(monster.bombs.get()).toBeUndefined();
});

it('goes when the service calls it off', async () => {
  expect(monster.life.get().monster).toBeDefined();
  EventBus.emit('RadioRoomRadioMonsterData', []);
  // An empty list alone changes nothing yet; the look of the next second takes the monster away.
  await pass(1);
  expect(monster.life.get().monster).toBeUndefined();
});

it('shows report and chest after the monster’s death, the report only in the open room', async () => {
  health(0);
  const url = 'https://elsewhere.example/event';
  // The null entry has to disappear from the names, and the lists that weren't sent have to become
  // empty ones.
  say('monster_report', { title: 'Down!', ranking: { 0: { name: 'Ann' }, 1: null }, url });
  // Keyed by the monster's id like the health. This chest opens after 20 s and closes after 50.
  const chest = { 5: { start_at: at(20), end_at: at(50) }, 6: null };
  EventBus.emit('RadioMonsterChest', chest as never);
  await pass(7);
  expect([mockReport.mock.calls.length, monster.chest.get()]).toEqual([0, undefined]);
  // A minimized room still gets the chest, but the report has to wait until the room is open
  // again.
  for (const step of ['join', 'enter', 'minimize'] as const) takeRoomStep(step, 1);
  await pass(3);
  expect(monster.chest.get()).toMatchObject({ monsterId: '5', isOpen: false });
  expect(mockReport).not.toHaveBeenCalled();
  for (const step of ['join', 'enter'] as const) takeRoomStep(step, 1);
  await pass(1);
  const report = { title: 'Down!', ranking: { names: ['Ann'] }, contribute: { names: [] } };
  expect(mockReport.mock.calls).toEqual([[room.navigator, expect.objectContaining(report)]]);
  // The address sent with this report must not reach the dialog.
  expect(mockReport.mock.calls[0]?.[1].url).toBeUndefined();

  // 7 + 3 + 1 + 10 makes 21 s, just past the opening at 20.
  await pass(10);
  const open = monster.chest.get();
  if (!open?.isOpen) throw new Error('The chest is closed');
  const { line, operation } = keyedService(() => ({ success: false }));
  mockDraw.mockImplementation(operation);
  line.push('cut', 'cut');
  // The first grab fails with an alert and must leave the same chest, so the member can try again.
  // The second gets an answer, and even one without success shows the dialog and takes the chest
  // away.
  await monster.grab(open);
  expect([mockAlert.mock.calls.length, monster.chest.get()]).toEqual([1, open]);
  await monster.grab(open);
  await pass(2);
  expect([mockTreasure.mock.calls.length, monster.chest.get()]).toEqual([1, undefined]);
});
