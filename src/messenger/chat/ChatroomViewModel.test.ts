import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import type { GiftRecord } from '@/core/config/gifts';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { RoomDetail } from '@/models/RoomDetail';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import type { ChatroomViewModel } from './ChatroomViewModel';
import { attend, conversationIn } from './state/conversations';
import { SendGiftStatus } from './state/sendPresent';

const client = ApiClient.sharedInstance();
const me = { id: 1 };
const friend = { id: 2, name: 'Ann' };
let rooms = 6;

/** A conversation on the server, the oldest entry first. */
function openRoom(count: number) {
  rooms += 1;
  const id = rooms;
  const histories: RoomHistory[] = [];
  const write = (message: string, user: object = friend, more: object = {}) => {
    const entry = { id: histories.length + 1, user, message, roomType: 4, ...more };
    histories.push(Object.assign(new RoomHistory(), entry));
  };
  for (let number = 1; number <= count; number += 1) write(`text ${number}`);
  const server = { isDown: false };
  jest.spyOn(client, 'getAdaStreamers').mockRejectedValue(new Error('no answer'));
  jest.spyOn(client, 'roomsHistoriesRead').mockResolvedValue({});
  const fetchRoom = jest
    .spyOn(client, 'fetchRoom')
    .mockImplementation(async ({ limit = 0, offset = 0 }) => {
      if (server.isDown) throw new TypeError('no network');
      const end = histories.length - offset;
      return Object.assign(new RoomDetail(), {
        other: friend,
        state: 'normal',
        histories: histories.slice(Math.max(0, end - limit), Math.max(0, end)),
      });
    });
  const open = () => conversationIn({ kind: 'pair', id }, {});
  const model = open();
  return { id, model, open, write, fetchRoom, server, leave: attend(model) };
}

const settle = () => jest.advanceTimersByTimeAsync(0);
const textsOf = ({ messages }: ChatroomViewModel) =>
  messages.get().rows.map(({ text, sending }) => (sending ? `${text}: ${sending}` : text));

beforeEach(() => {
  jest.useFakeTimers();
  session.user = Object.assign(new User(), { ...me, coin: 20 });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('pages back without gap or repetition, whatever is written meanwhile', async () => {
  const { id, model, write, fetchRoom } = openRoom(60);
  await settle();
  expect(model.messages.get()).toMatchObject({ isWhole: false, status: 'ready' });
  expect(model.get()).toMatchObject({ invalidChat: false, other: friend });
  write('text 61');
  model.hear({ kind: 'message', id, message: 'text 61', user: friend } as never);
  await model.messages.more();
  expect(textsOf(model)).toEqual(Array.from({ length: 61 }, (_, place) => `text ${61 - place}`));
  expect(fetchRoom).toHaveBeenLastCalledWith({ room_id: id, limit: 50, offset: 51 });
});

it('keeps of a lively evening the newest entries, and pages back to the others while more come', async () => {
  const { id, model, write } = openRoom(10);
  await settle();
  let count = 10;
  const say = () => {
    const message = `text ${++count}`;
    write(message);
    model.hear({ kind: 'message', id, message, user: friend } as never);
  };
  while (count < 700) say();
  const newest = (most: number) =>
    Array.from({ length: most }, (_, place) => `text ${count - place}`);
  expect(textsOf(model)).toEqual(newest(500));
  const older = model.messages.more();
  say();
  await older;
  expect(textsOf(model)).toEqual(newest(551));
});

it('keeps what it has heard until the history has caught up', async () => {
  const { id, model, write } = openRoom(1);
  await settle();
  model.hear({ kind: 'message', room_id: id, message: 'fast', user: friend } as never);
  await model.messages.renew();
  expect(textsOf(model)).toEqual(['fast', 'text 1']);
  write('fast');
  await model.messages.renew();
  expect(textsOf(model)).toEqual(['fast', 'text 1']);
  expect(model.messages.get().rows[0]).toMatchObject({ id: 2 });
});

it('is loaded once while its screen comes, and hears what is written meanwhile', async () => {
  const { id, fetchRoom, leave } = openRoom(1);
  leave();
  fetchRoom.mockClear();
  const press = () => EventBus.emit('ConversationOpens', { roomId: id });
  press();
  EventBus.forward('pairEntry', { kind: 'message', room_id: id, message: 'soon', user: friend });
  const model = conversationIn({ kind: 'pair', id }, {});
  const close = attend(model);
  await settle();
  expect([textsOf(model), fetchRoom.mock.calls.length]).toEqual([['soon', 'text 1'], 1]);
  close();

  // The screen never opened: the next one asks again.
  press();
  await jest.advanceTimersByTimeAsync(10_000);
  fetchRoom.mockClear();
  attend(conversationIn({ kind: 'pair', id }, {}))();
  expect(fetchRoom).toHaveBeenCalledTimes(1);
});

it('knows a friend before the history comes, but not a partner who may cost something', async () => {
  openRoom(1);
  const opened = (mode: string) =>
    conversationIn(
      { kind: 'pair', id: 1 },
      { roomCall: { mode, state: 'normal', other: { ...friend } as User } },
    );
  const model = opened('normal');
  const before = model.get();
  expect(before).toMatchObject({ other: friend, state: 'normal' });
  await model.messages.renew();
  expect(model.get()).toBe(before);
  expect(opened('professional').get().other).toBeUndefined();
  // A notice knows little of its sender, for example not the price of a host's messages.
  const notice = { mode: 'normal', other: friend as User };
  const told = conversationIn({ kind: 'pair', id: 1 }, { roomCall: notice });
  expect(told.get().other).toBeUndefined();
});

it('has no partner to write to when the service refuses the conversation', async () => {
  const { fetchRoom } = openRoom(1);
  const other = { ...friend } as User;
  const roomCall = { mode: 'normal', state: 'normal', other };
  const model = conversationIn({ kind: 'pair', id: 1 }, { roomCall });
  fetchRoom.mockRejectedValueOnce(new ServerError({ message: 'This chat does not exist.' }));
  await model.messages.renew();
  expect(model.get()).toMatchObject({ other: undefined, refusal: 'This chat does not exist.' });
});

it('tells the service what was read by a member who leaves as soon as they see it', async () => {
  const { model, leave } = openRoom(1);
  model.see(true);
  await settle();
  expect(textsOf(model)).toEqual(['text 1']);
  model.see(false);
  leave();
  await jest.advanceTimersByTimeAsync(1_000);
  expect(client.roomsHistoriesRead).toHaveBeenCalledTimes(1);
});

it('shows at once what is sent, one after the other, and waits with what is refused', async () => {
  const { model, open, leave } = openRoom(1);
  const answers: { take: () => void; refuse: () => void }[] = [];
  const sending = jest.spyOn(client, 'sendTextMessage').mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        const refuse = () => reject(new ServerError({ message: 'Be kind' }));
        answers.push({ take: () => resolve({ coin: 0 }), refuse });
      }),
  );
  await settle();
  model.sendTextMessage('first');
  model.sendTextMessage('second');
  expect(textsOf(model)).toEqual(['second: pending', 'first: pending', 'text 1']);
  expect(sending).toHaveBeenCalledTimes(1);
  answers[0]?.refuse();
  await settle();
  answers[1]?.take();
  await settle();
  expect(textsOf(model)).toEqual(['second', 'first: failed', 'text 1']);
  expect(session.user?.coin).toBe(0);

  // It waits until the chat is opened again.
  leave();
  const later = open();
  const failed = later.messages.get().rows[1];
  expect(failed).toMatchObject({ text: 'first', refusal: 'Be kind' });
  later.retry(failed?._id ?? '');
  await settle();
  answers[2]?.take();
  await settle();
  expect(textsOf(later)).toEqual(['second', 'first', 'text 1']);
});

it('sends nothing twice when an answer gets lost, and nothing in another order', async () => {
  const { model, write } = openRoom(1);
  const sent: string[] = [];
  jest.spyOn(client, 'sendTextMessage').mockImplementation(async (_, { message }) => {
    sent.push(message);
    write(message, me);
    if (sent.length === 1) throw new TypeError('no network');
    return { coin: 0 };
  });
  await settle();
  for (const text of ['ok', 'ok', 'bye']) model.sendTextMessage(text);
  await settle();
  expect(sent).toEqual(['ok', 'ok', 'bye']);
  expect(textsOf(model)).toEqual(['bye', 'ok', 'ok', 'text 1']);
});

it('pays once for a message that the service takes only after its sender has given up', async () => {
  const { model } = openRoom(1);
  await settle();
  jest.spyOn(model, 'price', 'get').mockReturnValue(5);
  const sending = jest.spyOn(client, 'sendTextMessage').mockResolvedValue({ coin: 15 });
  sending.mockRejectedValueOnce(new TypeError('no network'));
  for (const text of ['ok', 'ok']) model.sendTextMessage(text);
  await jest.advanceTimersByTimeAsync(30_000);
  const [lost, again, next] = sending.mock.calls.map(([, , once]) => once);
  expect([lost === again, again === next, typeof lost]).toEqual([true, false, 'object']);
});

it('gives a present once, though its answer and then the history do not come', async () => {
  const { model, write, server } = openRoom(1);
  jest.spyOn(client, 'fetchCoin').mockResolvedValue(5);
  await settle();
  const rose = { name: 'rose', coin: 15 } as GiftRecord;
  const giving = jest.spyOn(client, 'givePresent').mockImplementation(async () => {
    write('', me, { roomType: 'present', present: rose });
    server.isDown = true;
    throw new TypeError('no network');
  });
  expect(await model.sendPresent(rose)).toMatchObject({ status: SendGiftStatus.Failed });
  server.isDown = false;
  expect(await model.sendPresent(rose)).toMatchObject({ status: SendGiftStatus.Success });
  await settle();
  expect([giving.mock.calls.length, session.user?.coin]).toEqual([1, 5]);
});

it('sends by itself what a broken connection has held back, also after the chat was closed', async () => {
  const { model, write, server, leave } = openRoom(1);
  const sending = jest.spyOn(client, 'sendTextMessage').mockImplementation(async (_, sent) => {
    if (server.isDown) throw new TypeError('no network');
    write(sent.message, me);
    return {};
  });
  await settle();
  server.isDown = true;
  model.sendTextMessage('first');
  model.sendTextMessage('second');
  await settle();
  expect(textsOf(model)).toEqual(['second: pending', 'first: failed', 'text 1']);
  leave();
  await jest.advanceTimersByTimeAsync(10_000);
  server.isDown = false;
  write('text 2');
  await jest.advanceTimersByTimeAsync(30_000);
  expect(textsOf(model)).toEqual(['second', 'first', 'text 2', 'text 1']);
  expect(sending).toHaveBeenCalledTimes(3);
});

it('tells the sender that it was read only when the member has it before their eyes', async () => {
  const { id, model, write, leave } = openRoom(1);
  const read = jest.spyOn(client, 'roomsHistoriesRead').mockResolvedValue({});
  const seen = jest.fn();
  const subscription = EventBus.addListener('ConversationSeen', seen);
  const hear = () => {
    write('hi');
    model.hear({ kind: 'message', room_id: id, message: 'hi', user: friend } as never);
  };
  const calls = async (ms = 0) => {
    await jest.advanceTimersByTimeAsync(ms);
    return read.mock.calls.length;
  };
  // Nothing has loaded yet.
  model.see(true);
  model.see(false);
  expect([await calls(), seen.mock.calls.length]).toEqual([0, 0]);
  hear();
  expect(await calls()).toBe(0);
  model.see(true);
  hear();
  expect(await calls()).toBe(2);

  // After a broken connection the service is told once the member has left, and then the list again.
  read.mockRejectedValueOnce(new TypeError('no network'));
  hear();
  model.see(false);
  leave();
  expect([await calls(), seen.mock.calls.length]).toEqual([3, 1]);
  expect([await calls(5_000), seen.mock.calls.length]).toEqual([4, 2]);
  hear();
  expect(await calls(5_000)).toBe(4);

  // An entry that arrives while the service is being told stays unread, also in the list.
  model.see(true);
  await calls();
  let answer = () => {};
  read.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = () => resolve({});
    }),
  );
  hear();
  model.see(false);
  hear();
  answer();
  expect([await calls(), seen.mock.calls.length]).toEqual([6, 3]);
  subscription.remove();
});

it.each([
  [{ user: friend }, true],
  [{ room_id: 8, user: friend }, false],
  [{ user: { id: 3 } }, false],
  [{ is_random_text_room: true, random_text_room_id: 9, user: friend }, false],
])('%j is for this room: %s', async (news, taken) => {
  const { model } = openRoom(0);
  await settle();
  expect(model.takes(news as never)).toBe(taken);
});
