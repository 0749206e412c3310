/*
 * Runs sending and drawing of red envelopes against a mocked client, with a real room core and
 * real panels. The first test checks the balance limit and what an answer changes, the second
 * follows payments whose answers got lost, and the third repeats draws that failed and presses
 * twice at once. Dialogs and alerts are replaced by mocks, so a refusal shows up as a recorded
 * call.
 */
import { ServerError } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { openWishes } from '@/core/openWishes';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { createPanels } from '../panels/createPanels';
import { type LiveRoom, RoomCore } from '../room/Room';
import { createRedEnvelopes } from './createRedEnvelopes';

const mockClient = {
  sendRedEnvelope: jest.fn(),
  grabRedEnvelope: jest.fn(),
  fetchCoin: jest.fn(async () => 900),
};
const mockNoCans = jest.fn();
const mockAlert = jest.fn();
jest.mock('@/api/ApiClient', () => ({
  ApiClient: {
    // The tested module takes its client while it is being imported, which can be before
    // `mockClient` has a value. The proxy therefore looks a method up only when it is read.
    sharedInstance: () =>
      new Proxy({}, { get: (_, name) => mockClient[name as keyof typeof mockClient] }),
  },
}));
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({ sendGiftNoCansDialog: (cans: number) => mockNoCans(cans) }),
}));
jest.mock('@/ui/dialogs/Alerts', () => ({
  Alerts: { failure: (error: unknown) => mockAlert(error) },
}));

/**
 * Only the parts that envelopes use are put on the room: real panels with a spy, and a mocked
 * announcement.
 */
function openRoom() {
  const room = new RoomCore({ user: new User() }, {} as Navigator) as LiveRoom;
  const panels = createPanels();
  const showPanel = jest.spyOn(panels, 'showPanel');
  const announce = jest.fn();
  Object.assign(room, { panels, gifts: { announce } });
  return { room, showPanel, announce, envelopes: createRedEnvelopes(room) };
}

beforeEach(() => {
  // This forgets recorded calls but keeps implementations, such as the balance of 900 from
  // `fetchCoin`.
  jest.clearAllMocks();
  // A new user for each test, because sending and drawing change the balance and the level.
  session.user = Object.assign(new User(), { id: 7, coin: 888 });
});

it('takes an envelope for all the cans that the member has, and none for one more', async () => {
  const { room, envelopes, announce } = openRoom();
  mockClient.fetchCoin.mockResolvedValueOnce(888);
  await expect(envelopes.send(889)).resolves.toBe(false);
  expect(mockNoCans).toHaveBeenCalledWith(889);
  expect(mockClient.sendRedEnvelope).not.toHaveBeenCalled();

  // An answer without success is handled like an error: one alert, no announcement.
  mockClient.sendRedEnvelope.mockResolvedValueOnce({ success: false });
  await expect(envelopes.send(888)).resolves.toBe(false);
  expect([mockAlert.mock.calls.length, announce.mock.calls.length]).toEqual([1, 0]);

  mockClient.sendRedEnvelope.mockResolvedValueOnce({ success: true, coin: 0, g_level: 3 });
  await expect(envelopes.send(888)).resolves.toBe(true);
  expect(session.user).toMatchObject({ coin: 0, gLevel: 3 });
  expect(announce).toHaveBeenCalledTimes(1);
  room.close();
});

it('shows the envelope that was paid after a lost answer, and closes the form, whatever amount it has', async () => {
  const { room, envelopes, announce } = openRoom();
  const paid: unknown[] = [];
  // `push` returns the new length, so the first payment is numbered 1 and the second 2.
  const { line, operation } = keyedService(({ coin }: { coin: number }) => ({
    success: true,
    payment: paid.push(coin),
  }));
  mockClient.sendRedEnvelope.mockImplementation(operation);
  const shown = () => announce.mock.calls.map(([{ coin }, payment]) => [coin, payment]);
  // The cans for 100 are taken, but the sender hears nothing of it: the send answers false and
  // announces nothing.
  line.push('lost', 'cut');
  expect(await envelopes.send(100)).toBe(false);
  expect(shown()).toEqual([]);
  room.panels.showPanel('redEnvelope', {});
  // Asking for 300 first brings the answer for the open 100. That one is announced and closes the
  // form, and 300 is not paid until it is sent again.
  expect(await envelopes.send(300)).toBe(false);
  expect([paid, shown(), room.panels.get()]).toEqual([[100], [[100, 1]], undefined]);
  expect(await envelopes.send(300)).toBe(true);
  expect(shown()).toEqual([
    [100, 1],
    [300, 2],
  ]);

  line.push('lost', 'cut');
  room.panels.showPanel('redEnvelope', {});
  expect(await envelopes.send(200)).toBe(false);
  expect(room.panels.get()).toBeDefined();
  // Here no second send is needed: settling the open wishes delivers the late answer, which
  // announces the 200 and closes the form.
  await openWishes.settle();
  expect([shown().length, room.panels.get()]).toEqual([3, undefined]);
  room.close();
});

it('draws once, and again after a draw that failed', async () => {
  const { room, envelopes, showPanel } = openRoom();
  // One second ago, rounded up to a full second, is not later than the current second, so the draw
  // is open.
  const open = { envelopeName: 'one', timestamp: Date.now() - 1_000, available_at: '' };
  EventBus.emit('RadioRoomRedEnvelopes', [open]);
  const { grabRedEnvelope } = mockClient;

  grabRedEnvelope.mockRejectedValueOnce(new ServerError({ message: 'Busy' }));
  await envelopes.grab();
  expect(room.hint.get().shown?.text).toBe('Busy');

  // Nobody can tell whether the draw has brought something: the balance does.
  const lost = keyedService(() => ({ success: true }));
  lost.line.push('lost', 'refused');
  grabRedEnvelope.mockImplementation(lost.operation);
  mockClient.fetchCoin.mockResolvedValueOnce(890);
  await envelopes.grab();
  expect(session.user?.coin).toBe(890);
  // The count below must cover only the two presses that follow.
  grabRedEnvelope.mockClear();

  const giver = { id: 1, name: 'Mia' };
  const drawn = { success: true, get_reward: 40, total_rewards: 300, giver };
  grabRedEnvelope.mockResolvedValue(drawn);
  // The first call sets `isGrabbing` before it waits for anything, so the second returns without a
  // request.
  await Promise.all([envelopes.grab(), envelopes.grab()]);
  expect(grabRedEnvelope).toHaveBeenCalledTimes(1);
  // Whatever else has changed the balance.
  expect(session.user?.coin).toBe(900);
  const result = { giver, getReward: 40, total_rewards: 300 };
  expect(showPanel.mock.calls).toEqual([['redEnvelopeResult', result]]);
  // The drawn envelope is hidden at once, although its ten seconds are not over.
  expect(envelopes.shown.get().current).toBeUndefined();
  room.close();
});
