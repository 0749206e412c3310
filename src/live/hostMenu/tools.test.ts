/*
 * Tests pictures, the ear monitor, share rewards and votes on a real RoomCore, while the service,
 * the call engine and the dialogs are mocked. openRoom gives each test its own room, and closing
 * that room is part of what is tested. The clock is fake, so a test has to advance it before it
 * can see the result of a delay.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { createSlice } from '@/core/createSlice';
import { EventBus } from '@/core/EventBus';
import { takeRoomStep } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { type LiveRoom, RoomCore } from '../room/Room';
import { createEarMonitor } from './createEarMonitor';
import { createPictures } from './createPictures';
import { createSharing } from './createSharing';
import { createVote } from './createVote';

/**
 * Jest moves jest.mock calls above the imports and lets their factories use outer variables whose
 * names begin with "mock". The arrow functions around these mocks put off reading them until a
 * call, when they have their values.
 */
const mockEar = jest.fn(async (_: boolean) => {});
jest.mock('@/media/calling/CallEngine', () => ({
  CallEngine: { sharedInstance: () => ({ enableInEarMonitoring: (on: boolean) => mockEar(on) }) },
}));
jest.mock('@/media/pictures/mayUpload', () => ({ mayUpload: async () => true }));
const mockVote = jest.fn();
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({ liveVoteDialog: (...vote: unknown[]) => mockVote(...vote) }),
}));

const client = ApiClient.sharedInstance();
const alerted = jest.spyOn(Alerts, 'alert').mockReturnValue();
const messages = {
  payload: () => ({ user: { id: 7 } }),
  append: jest.fn(),
  withdraw: jest.fn(),
  send: jest.fn(),
};

/**
 * Adds just the messages to the core, and the cast hides this from the compiler. A test whose
 * subject needs another part adds it itself, as the vote test does with campaigns.
 */
function openRoom(): LiveRoom {
  const user = Object.assign(new User(), { id: 7 });
  const room = new RoomCore({ user, isHost: true }, {} as Navigator);
  return Object.assign(room, { messages }) as unknown as LiveRoom;
}

beforeAll(() => loadStrings('en'));
// Clearing the mocks forgets their calls but keeps their implementations, so the alert spy still
// shows nothing in later tests.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  session.user = Object.assign(new User(), { id: 7, pearl: 10 });
});
afterEach(() => jest.useRealTimers());

it('shows a picture to the others once the service has it, and takes back one that it has not', async () => {
  const room = openRoom();
  const pictures = createPictures(room);
  const upload = jest.spyOn(client, 'uploadForumPicture');
  const kept = { url: '', clear: { url: '', normal: { url: 'https://kept' } } };

  upload.mockResolvedValueOnce(kept).mockResolvedValueOnce({ url: '' });
  await Promise.all([pictures.send('one'), pictures.send('two')]);
  const [[first], [second]] = messages.append.mock.calls;
  // Both pictures are sent while the fake clock stands still, so the time alone can't tell them
  // apart. The stamps must still differ, because withdraw finds a message by its stamp.
  expect(first.timeStamp).not.toBe(second.timeStamp);
  expect(messages.send.mock.calls).toEqual([
    [{ type: 'Picture', message_picture_url: 'https://kept' }],
  ]);
  expect(messages.withdraw.mock.calls).toEqual([[second.timeStamp]]);
  expect(alerted).toHaveBeenCalledTimes(1);
  expect(pictures.uploading.get()).toEqual([]);

  // The room closes while the upload is under way. The picture then arrives at the service but
  // must not be sent, so the count of messages stays at one.
  upload.mockImplementationOnce(async () => {
    room.close();
    return kept;
  });
  await pictures.send('three');
  expect(messages.send).toHaveBeenCalledTimes(1);
});

it('lets hosts hear themselves as long as their room lasts', () => {
  const room = openRoom();
  const monitor = createEarMonitor(room);
  monitor.toggle();
  room.close();
  expect(mockEar.mock.calls).toEqual([[true], [false]]);
});

it('gives pearls for a room that was shared', async () => {
  session.countryCode = 'TW';
  const room = openRoom();
  const sharing = createSharing(room);
  const reward = { success: true, rewards: [{ amount: 5 }] };
  jest.spyOn(client, 'checkShareLinkReward').mockResolvedValueOnce(reward);
  jest.spyOn(client, 'fetchShareLinkReward').mockResolvedValueOnce(reward);
  jest
    .spyOn(client, 'meShow')
    .mockResolvedValueOnce(Object.assign(new User(), { id: 7, pearl: 15 }));
  // Opening the room makes sharing ask for the reward; advancing by 0 ms lets the mocked answers
  // arrive.
  room.about.change({ phase: 'open' });
  await jest.advanceTimersByTimeAsync(0);
  expect(sharing.offer.get()).toEqual({ pearls: 5 });
  EventBus.emit('lineShareLiveLinkReward');
  await jest.advanceTimersByTimeAsync(0);
  expect(sharing.offer.get().pearls).toBeUndefined();
  // The member had 10 pearls, and the profile loaded after the reward of 5 has 15.
  expect(session.user?.pearl).toBe(15);
  room.close();
});

it('counts votes whose answer was lost, and leaves it to the member to cast others again', async () => {
  const campaigns = createSlice({ radioCampaignList: [] as object[] });
  const room = Object.assign(openRoom(), { campaigns }) as unknown as LiveRoom;
  const vote = createVote(room);
  const cast = jest.spyOn(client, 'voteTickets');
  // The tickets fall from 5 to 3, just the two votes cast, which shows that they counted although
  // the answer was lost.
  jest
    .spyOn(client, 'fetchVoteTickets')
    .mockResolvedValueOnce({ remaining_tickets: 5 })
    .mockResolvedValue({ remaining_tickets: 3 });
  const sides = { left_button: { key: 'a' }, right_button: { key: 'b' } };

  // The campaign isn't in the room's list yet, so the vote stays hidden until the list names
  // "spring".
  EventBus.emit('RadioVote', { event: 'spring', end_at: '2999-01-01', ...sides });
  expect(vote.get().vote).toBeUndefined();
  campaigns.change({ radioCampaignList: [{ name_id: 'spring' }] });
  await jest.advanceTimersByTimeAsync(1_000);
  await vote.open();
  cast.mockRejectedValueOnce(new Error('No connection'));
  const [, , options] = mockVote.mock.lastCall;
  // Two presses at once must cast the votes once.
  await Promise.all([options.submit('2', 0), options.submit('2', 0)]);
  expect(cast.mock.calls.map(([votes]) => votes)).toEqual([
    { vote_topic: 'spring', vote_for: { a: 2, b: 0 } },
  ]);
  expect(room.hint.get().shown?.text).toBe('Your votes were counted');

  // The service can't be asked either, and has heard of no vote.
  takeRoomStep('join', 7);
  await vote.open();
  const lost = new Error('No connection');
  const failed = jest.spyOn(Alerts, 'failure').mockReturnValueOnce();
  cast.mockRejectedValueOnce(lost);
  jest.mocked(client.fetchVoteTickets).mockRejectedValueOnce(lost);
  await mockVote.mock.lastCall[2].submit(1, 0);
  expect(failed.mock.calls).toEqual([[lost]]);
  await jest.advanceTimersByTimeAsync(4_000);
  // The second cast isn't repeated. The third dialog opens by itself within the four seconds, with
  // the tickets that are left and an error hint.
  expect([cast.mock.calls.length, mockVote.mock.calls.length]).toEqual([2, 3]);
  expect(mockVote.mock.lastCall[2]).toMatchObject({ tickets: 3, errorHint: true });

  cast.mockRejectedValueOnce(new ServerError({ message: 'These votes do not count' }));
  await mockVote.mock.lastCall[2].submit(1, 2);
  await jest.advanceTimersByTimeAsync(1_000);
  expect(mockVote).toHaveBeenCalledTimes(4);
  expect(mockVote.mock.lastCall[2]).toMatchObject({ tickets: 3, errorHint: true });

  // A vote goes away when the next event names a campaign that isn't listed, has an end in the
  // past, or carries nothing.
  for (const gone of [
    { event: 'autumn', end_at: '2999-01-01', ...sides },
    { event: 'spring', end_at: '2000-01-01', ...sides },
    undefined,
  ]) {
    // Brings the running vote back first, so that each round proves a removal of its own.
    EventBus.emit('RadioVote', { event: 'spring', end_at: '2999-01-01', ...sides });
    expect(vote.get().vote).toBeDefined();
    EventBus.emit('RadioVote', gone);
    expect(vote.get().vote).toBeUndefined();
  }
  room.close();
});
