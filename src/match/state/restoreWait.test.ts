/*
 * Checks what `restoreWait`, `hearOfPartner` and `followPhone` report to the line, using a fake
 * line that records each happening in `told` and does nothing else. The app state, phone, socket
 * and search history are variables that the tests set by hand. Some of them, and the module's
 * memory of a declined partner, outlast a test.
 */
import { session } from '@/core/session/state';
import type { VoipNotification } from '@/platform/callDisplay/types';
import { emitDeviceEvent } from '@/platform/deviceEvents';
import type { PlaceInLine } from './createLine';
import { idle } from './line';
import { Reason } from './MatchTabEnums';
import { followPhone, hearOfPartner, restoreWait } from './restoreWait';

let mockState = 'active';
jest.mock('@/platform/appState', () => ({ appState: () => mockState }));
let mockAnswered: VoipNotification | undefined;
jest.mock('@/core/NativeBridge', () => ({
  NativeBridge: { getInitialVOIPNotification: async () => mockAnswered, hangupCallKit: () => {} },
}));
const mockSocket = { connect() {}, disconnect() {}, markMatchStatusAsRead: jest.fn() };
jest.mock('@/realtime/SocketManager', () => ({
  SocketManager: { sharedInstance: () => mockSocket },
}));

const told: unknown[][] = [];
let hasSought = false;
const line = {
  hasSought: () => hasSought,
  get: () => idle,
  happen: (...happening: unknown[]) => told.push(happening),
  stop: () => {},
} as unknown as PlaceInLine;
followPhone(line);

let id = 0;
// A new id for each test, because `restoreWait` remembers the declined partner and would refuse
// the same id later.
beforeEach(() => {
  id += 1;
  told.length = 0;
  mockAnswered = undefined;
  mockSocket.markMatchStatusAsRead.mockClear();
  session.callState = session.CallState.None;
});
const reconnect = () => restoreWait(line, { status: 'matched', mate: { id } });

it('opens a match found in the background only when the member returns to the app', async () => {
  mockState = 'background';
  reconnect();
  // Nothing may be marked as read here, since the next reconnection has to bring up the match
  // again.
  expect([told, mockSocket.markMatchStatusAsRead.mock.calls]).toEqual([[], []]);
  mockState = 'active';
  reconnect();
  expect(told).toEqual([['stillMatched', { id }]]);
});

it('meets a partner whom an app started anew hears of first, unless the member has left the line or talks', () => {
  const news = { success: true, mate: { id } };
  hearOfPartner(line, news);
  session.callState = session.CallState.Calling;
  // With a call running, the news goes on as a plain `found`, and the line decides.
  hearOfPartner(line, news);
  session.callState = session.CallState.None;
  hasSought = true;
  hearOfPartner(line, news);
  // `beforeEach` leaves this flag alone, so it is reset here.
  hasSought = false;
  expect(told).toEqual([
    ['stillMatched', { id }],
    ['found', news],
    ['found', news],
  ]);
});

it("follows what the member does on an iPhone's own call screen when it rings for a partner", async () => {
  mockState = 'background';
  mockAnswered = { mate: { id } };
  emitDeviceEvent('JoinStarCall', undefined);
  // Lets the awaited notification arrive before the check.
  await Promise.resolve();
  // `splice` also empties the record, so the next check sees only the refusals.
  expect(told.splice(0)).toEqual([['stillMatched', { id }]]);

  emitDeviceEvent('LeaveStarCall', { mate: { id } });
  // The app still counts as in the background, yet the refusal goes out: a declined partner needs
  // no return of the member.
  reconnect();
  expect(told).toEqual([
    ['refuse', { id }, Reason.Skip],
    ['refuse', { id }, Reason.AlreadyLeft],
  ]);
});
