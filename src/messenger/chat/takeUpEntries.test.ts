/*
 * Tests how entries stored by an earlier run return to their conversations and go out to the
 * service. Each test fills the storage, mocks the client, runs `sendWaiting` and lets fake time
 * pass. It then looks at the calls made, the rows of the conversation and what is still stored.
 */
import { ApiClient } from '@/api/ApiClient';
import type { Once } from '@/api/route';
import { Constants } from '@/core/Constants';
import { placeOf } from '@/core/createWaiting';
import { EventBus } from '@/core/EventBus';
import { forgetSession } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { RoomDetail } from '@/models/RoomDetail';
import { User } from '@/models/User';
import { keepBlob } from '@/platform/files/blobs';
import { storage } from '@/platform/storage';
import { sendWaiting } from '../start/sendWaiting';
import { conversationIn } from './state/conversations';

const client = ApiClient.sharedInstance();
const me = { id: 1 };
const [friends, clan] = [{ kind: 'pair', id: 7 } as const, { kind: 'clan', id: 8 } as const];

/**
 * Builds an entry as a run that ended while sending would leave it. Fields given in `entry` come
 * last, so they can replace defaults such as `pending`.
 */
const waiting = (room: object, key: string, entry: object) => ({
  key,
  room,
  entry: { _id: key, key, user: { _id: me.id }, sending: 'pending', agreedPrice: null, ...entry },
});
const kept = async () => JSON.parse((await storage.get(Constants.WAITING_ENTRIES)) ?? '[]');

beforeEach(() => {
  jest.useFakeTimers();
  session.user = Object.assign(new User(), me);
  // Sending has to work although this call fails.
  jest.spyOn(client, 'getAdaStreamers').mockRejectedValue(new Error('no answer'));
  jest.spyOn(client, 'fetchRooms').mockResolvedValue([]);
  for (const name of ['fetchRoom', 'fetchGroupRoom'] as const)
    jest.spyOn(client, name).mockResolvedValue(
      Object.assign(new RoomDetail(), {
        other: { id: 2 },
        mode: 'normal',
        histories: [],
      }) as never,
    );
});

it('sends in order what still waited when the app ended, and leaves to the member what was refused', async () => {
  // Only `voice` gets a blob. Nothing is kept for `gone`, which makes `lost` an entry whose file
  // is missing.
  keepBlob(placeOf('voice'), new Blob(['Hello']));
  const text = (message: string) => ({ kind: 'message', text: message });
  // The expected fates: `first` and `voice` are sent in this order, `rude` stays with its refusal,
  // `lost` is dropped, and `all` goes out in the other conversation.
  const entries = [
    waiting(friends, 'first', text('Good evening')),
    waiting(friends, 'rude', { ...text('Go away'), sending: 'failed', refusal: 'Be kind' }),
    { ...waiting(friends, 'voice', { kind: 'audio', file: 'voice' }), files: ['voice'] },
    { ...waiting(friends, 'lost', { kind: 'picture', file: 'gone' }), files: ['gone'] },
    waiting(clan, 'all', text('Good evening, all')),
  ];
  await storage.set(Constants.WAITING_ENTRIES, JSON.stringify(entries));
  const sent: string[] = [];
  for (const name of ['sendTextMessage', 'sendAudioMessage', 'sendGroupMessage'] as const)
    jest.spyOn(client, name).mockImplementation(async (...given: unknown[]) => {
      // The three methods take different arguments, but the last one carries the entry's key in
      // each.
      sent.push((given.at(-1) as Once).key);
      return {};
    });
  const listed: unknown[] = [];
  EventBus.addListener('recordListChanged', ({ data, kind }) => {
    listed.push([data.id, data.mode, kind]);
  });

  await sendWaiting();
  await jest.advanceTimersByTimeAsync(1_000);
  // `all` belongs to another conversation, so its place among the others is left open.
  expect(sent.filter((key) => key !== 'all')).toEqual(['first', 'voice']);
  expect(sent).toContain('all');
  expect(listed).toContainEqual([7, 'normal', 'audio']);
  expect(listed).toContainEqual([8, 'professional', 'message']);
  const { rows } = conversationIn(friends, {}).messages.get();
  expect(rows.find(({ sending }) => sending)).toMatchObject({ _id: 'rude', refusal: 'Be kind' });
  // `lost` is no longer stored either, though it was never sent.
  expect((await kept()).map(({ key }: { key: string }) => key)).toEqual(['rude']);

  await forgetSession();
  expect(await kept()).toEqual([]);
  expect(conversationIn(friends, {}).messages.get().rows).toEqual([]);
});

it('lets the member write on without connection, and shows a picture also after its file has gone', async () => {
  const [file, address] = ['photo', 'https://orlem.example/photo'];
  keepBlob(placeOf(file), new Blob(['Us']));
  URL.createObjectURL = () => 'blob:photo';
  URL.revokeObjectURL = () => {};
  const photo = { ...waiting(friends, 'photo', { kind: 'picture', file }), files: [file] };
  await storage.set(Constants.WAITING_ENTRIES, JSON.stringify([photo]));
  // Only the first call fails. Later ones get the answer set in `beforeEach`.
  jest.spyOn(client, 'fetchRoom').mockRejectedValueOnce(new TypeError('no network'));
  jest.spyOn(client, 'uploadPicture').mockResolvedValue({ id: 5, clear: { url: address } });
  const sending = jest.spyOn(client, 'sendPictureMessage').mockResolvedValue({});

  await sendWaiting();
  const other = Object.assign(new User(), { id: 2 });
  // The conversation has to take its partner and state from this `roomCall`, as the service could
  // not be reached.
  const model = conversationIn(friends, { roomCall: { mode: 'normal', state: 'normal', other } });
  expect(model.get()).toMatchObject({ other, state: 'normal' });

  await jest.advanceTimersByTimeAsync(10_000);
  // Ten seconds leave room for a repeated attempt, and still the picture may go out only once.
  expect(sending).toHaveBeenCalledTimes(1);
  const [{ sending: isUnsent, file: left, picture } = {}] = model.messages.get().rows;
  // Once sent, the row has lost its sending state and its local file, and shows the uploaded
  // picture by its address.
  expect([isUnsent, left, picture?.clear?.url]).toEqual([undefined, undefined, address]);
});
