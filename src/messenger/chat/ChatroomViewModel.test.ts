import { ApiClient } from '@/api/ApiClient';
import { Once } from '@/api/route';
import { ServerError } from '@/api/ServerError';
import type { GiftRecord } from '@/core/config/gifts';
import { EventBus } from '@/core/EventBus';
import { type Id, session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { keyedService } from '@/core/testing/keyedService';
import { loadStrings, Strings } from '@/i18n/Strings';
import type { Room } from '@/models/Room';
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
function openRoom(count: number, other: object = friend) {
  rooms += 1;
  const id = rooms;
  const histories: RoomHistory[] = [];
  const write = (message: string, user: object = friend, more: object = {}) => {
    const entry = { id: histories.length + 1, user, message, roomType: 4, ...more };
    histories.push(Object.assign(new RoomHistory(), entry));
  };
  for (let number = 1; number <= count; number += 1) write(`text ${number}`);
  const server = { isDown: false, isBehind: false };
  /** What the server has from the member, by its key. */
  const texts = keyedService((_room: Id, { message }: { message: string; price?: unknown }) => {
    write(message, me, { key: texts.operation.mock.lastCall?.[2].key });
    return { coin: 0 };
  });
  jest.spyOn(client, 'sendTextMessage').mockImplementation(texts.operation as never);
  const own = () => histories.filter(({ user }) => user?.id === me.id).map((one) => one.message);
  jest.spyOn(client, 'getAdaStreamers').mockRejectedValue(new Error('no answer'));
  jest.spyOn(client, 'roomsHistoriesRead').mockResolvedValue({});
  const fetchRoom = jest
    .spyOn(client, 'fetchRoom')
    .mockImplementation(async ({ limit = 0, offset = 0 }) => {
      if (server.isDown) throw new TypeError('no network');
      // A page may lack the newest entry.
      const end = histories.length - Number(server.isBehind) - offset;
      return Object.assign(new RoomDetail(), {
        other,
        state: 'normal',
        histories: histories.slice(Math.max(0, end - limit), Math.max(0, end)),
      });
    });
  const open = () => conversationIn({ kind: 'pair', id }, {});
  const model = open();
  return { id, model, open, write, fetchRoom, server, texts, own, leave: attend(model) };
}

const settle = () => jest.advanceTimersByTimeAsync(0);
const textsOf = ({ messages }: ChatroomViewModel) =>
  messages.get().rows.map(({ text, sending }) => (sending ? `${text}: ${sending}` : text));

beforeAll(() => loadStrings('en'));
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

it('goes on in a clan without those whom the member blocks', async () => {
  const histories = [friend, { id: 3, name: 'Bob' }].map((user) =>
    Object.assign(new RoomHistory(), { id: user.id, user, message: user.name, roomType: 4 }),
  );
  jest.spyOn(client, 'fetchGroupRoom').mockResolvedValue({ others: [], histories } as never);
  const model = conversationIn({ kind: 'clan', id: 5 }, {});
  const leave = attend(model);
  await settle();
  EventBus.emit('blockUserChanged', 3);
  expect(textsOf(model)).toEqual(['Ann']);
  leave();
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
  // A second press came too late.
  later.retry(failed?._id ?? '');
  expect(textsOf(later)).toEqual(['second', 'first', 'text 1']);
});

it('sends each text once and in order, whatever becomes of the answers', async () => {
  const { model, texts, own } = openRoom(1);
  await settle();
  texts.line.push('lost', 'open', 'masked', 'cut');
  for (const text of ['ok', 'ok', 'bye']) model.sendTextMessage(text);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(own()).toEqual(['ok', 'ok', 'bye']);
  expect(textsOf(model)).toEqual(['bye', 'ok', 'ok', 'text 1']);
});

it('takes the same words from the member’s tablet for another entry', async () => {
  const { id, model, texts, write, own } = openRoom(1);
  await settle();
  texts.line.push('cut', 'cut');
  model.sendTextMessage('Yes');
  write('Yes', me, { key: 'tablet' });
  const news = { kind: 'message', id, message: 'Yes', user: me, key: 'tablet' };
  model.hear(news as never);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(own()).toEqual(['Yes', 'Yes']);
  expect(textsOf(model)).toEqual(['Yes', 'Yes', 'text 1']);
});

it('leaves it to the member where a service without keys may have the entry', async () => {
  const { model, texts } = openRoom(1);
  await settle();
  const { IDEMPOTENT_DOMAIN } = settings;
  Object.assign(settings, { IDEMPOTENT_DOMAIN: '' });
  texts.line.push('cut');
  model.sendTextMessage('hi');
  await jest.advanceTimersByTimeAsync(30_000);
  Object.assign(settings, { IDEMPOTENT_DOMAIN });
  expect(texts.operation).toHaveBeenCalledTimes(1);
  expect(model.messages.get().rows[0]).toMatchObject({ refusal: Strings.maybeDone });
});

it('asks the service not to take what the member takes back, and shows it if that is too late', async () => {
  const { model, texts } = openRoom(1);
  await settle();
  const recall = jest.spyOn(client, 'closeRequest').mockResolvedValue({ done: true });
  texts.line.push('cut', 'cut');
  model.sendTextMessage('hi');
  await settle();
  const key = model.messages.get().rows[0]?._id ?? '';
  texts.operation(model.room.id, { message: 'hi' }, new Once(key));
  model.cancel(key);
  expect(textsOf(model)).toEqual(['text 1']);
  await settle();
  expect(recall).toHaveBeenCalledWith(key);
  expect(textsOf(model)).toEqual(['hi', 'text 1']);
});

it('pays once, and no more than the member has seen', async () => {
  const { model, texts, server } = openRoom(1, { ...friend, isAngel: true });
  const ask = (message_price: number) =>
    Object.assign(session.user ?? {}, {
      premiumChatConfig: { enable_message: true, message_price },
    });
  ask(5);
  await settle();
  server.isBehind = true;
  texts.line.push('lost');
  model.sendTextMessage('ok');
  await jest.advanceTimersByTimeAsync(10_000);
  const [[, sent, once] = [], [, , again] = []] = texts.operation.mock.calls;
  expect([sent, once?.key === again?.key]).toEqual([{ message: 'ok', price: 5 }, true]);

  server.isBehind = false;
  texts.line.push('cut', 'cut');
  model.sendTextMessage('more');
  await settle();
  ask(8);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(textsOf(model)).toEqual(['more: failed', 'ok', 'text 1']);
  const [{ _id = '', refusal } = {}] = model.messages.get().rows;
  expect(refusal).toBe('8 Cans to message Selected User');
  model.retry(_id);
  await settle();
  expect(texts.operation.mock.lastCall?.[1]).toEqual({ message: 'more', price: 8 });
});

it.each<[string, Partial<Room>]>([
  ['a friend who is a host', { mode: 'normal' }],
  ['a host who pays for the answers', { mode: 'professional', isPro: true }],
])('announces no payment to %s: the answer to it would count as lost', async (_, roomCall) => {
  const { model, texts } = openRoom(1, { ...friend, isAngel: true });
  const premiumChatConfig = { enable_message: true, message_price: 5 };
  Object.assign(session.user ?? {}, { premiumChatConfig });
  await settle();
  model.changeRoomCall(roomCall);
  model.sendTextMessage('ok');
  await settle();
  const [, sent, once] = texts.operation.mock.lastCall ?? [];
  expect([sent, once?.kind]).toEqual([{ message: 'ok', price: null }, 'free']);
});

it('gives a present once, and shows it also if the member had read that there is no connection', async () => {
  const { model, write } = openRoom(1);
  await settle();
  const rose = { name: 'rose', coin: 15 } as GiftRecord;
  const giving = keyedService((_: object) => {
    write('', me, { roomType: 'present', present: rose });
    return { success: true, coin: 5, history: { id: 2 } };
  });
  jest.spyOn(client, 'givePresent').mockImplementation(giving.operation as never);
  jest.spyOn(client, 'fetchCoin').mockResolvedValue(5);
  giving.line.push('lost', 'cut');
  expect(await model.sendPresent(rose)).toMatchObject({ status: SendGiftStatus.Failed });
  expect(textsOf(model)).toEqual(['text 1']);
  // The history comes with the connection, before the answer.
  await model.messages.renew();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(model.messages.get().rows).toMatchObject([{ present: rose }, { text: 'text 1' }]);
  expect(session.user?.coin).toBe(5);
});

it('shows a free present, which names no price, as its receiver sees it', async () => {
  const { model } = openRoom(1);
  await settle();
  jest
    .spyOn(client, 'givePresent')
    .mockResolvedValue({ success: true, history: { id: 2 } } as never);
  await model.sendPresent({ name: 'star', is_free: true });
  expect(model.messages.get().rows[0]).toMatchObject({ present: { name: 'star', coin: 0 } });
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
