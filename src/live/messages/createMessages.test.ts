/*
 * Drives `createMessages` in a real `RoomCore`, with Firebase, the alerts and the store replaced
 * by mocks. What the member sends is collected in `mockSent`; what others say is emitted on the
 * `EventBus`. The tests then compare what was sent, which lines are shown and which players ran.
 * The bus, the session and the block list are shared between tests, so rooms are closed at the end
 * and changed state is set anew.
 */
import { ApiClient } from '@/api/ApiClient';
import { blocked } from '@/core/blocked';
import { EventBus } from '@/core/EventBus';
import { openWishes } from '@/core/openWishes';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { type LiveRoom, RoomCore } from '../room/Room';
import { createMessages } from './createMessages';

/**
 * Jest lifts the mock factories above this line and lets them refer to outer variables if their
 * names begin with `mock`.
 */
const mockSent: object[] = [];
jest.mock('@/core/refreshUserCoin');
jest.mock('@/realtime/FirebaseManager', () => ({
  FirebaseManager: {
    // `createMessages` asks for the instance while it is imported, before `mockSent` has a value.
    // The array is read when something is sent, which is late enough.
    sharedInstance: () => ({ sendRealTimeMessage: async (sent: object) => mockSent.push(sent) }),
  },
}));

jest.mock('@/ui/dialogs/Alerts', () => ({ Alerts: { alert: jest.fn(), failure: jest.fn() } }));
const mockStore = jest.fn();
jest.mock('@/purchase/PurchaseController', () => ({
  PurchaseController: class {
    showCoin = mockStore;
  },
}));

beforeEach(() => {
  mockSent.length = 0;
  // The member is number 7 in these tests; a list or message with that id means the reader.
  session.user = Object.assign(new User(), { id: 7, name: 'Sam' });
});
const openRoom = (isHost: boolean) =>
  new RoomCore({ user: new User(), isHost }, {} as Navigator) as LiveRoom;

it('shows the member their words at once, and the room as soon as there is one', () => {
  const room = openRoom(true);
  const messages = createMessages(room);
  expect(messages.sendTextMessage('Good evening')).toBe(true);
  // A host's conversation starts with three introductory lines, so the member's own words are
  // looked for at the end.
  expect(messages.lines.get().at(-1)?.text).toBe('Good evening');
  expect(mockSent).toEqual([]);

  // Opening the room releases the first message. Its payload is built at that moment, not when it
  // was written, which is why it carries room 8, too.
  room.about.change({ phase: 'open', roomHistoryId: 8 });
  messages.sendTextMessage('Who is here?');
  expect(mockSent).toMatchObject([
    { text: 'Good evening', room_id: 8 },
    { text: 'Who is here?', room_id: 8 },
  ]);
  room.close();
});

it('sends nothing of somebody who is barred but their gifts, which they see as well', () => {
  const room = openRoom(false);
  const messages = createMessages(room);
  const played = jest.fn();
  messages.play('gift', played);
  room.about.change({ phase: 'open' });
  // The list names the member, so `amBarred` becomes true and `isAllowed` refuses all kinds but
  // those open to barred members.
  EventBus.emit('RadioRoomCommentBlacklist', { blockList: [7], blockListByAdmin: [] });
  expect(messages.sendTextMessage('Buy here')).toBe(false);
  expect(messages.say({ type: 'store_message', text: 'https://shop.example' })).toBe(false);
  // One alert for each refused `say`. The picture and the follow message below go through `send`,
  // which drops them silently.
  expect(Alerts.alert).toHaveBeenCalledTimes(2);
  messages.send({ type: 'Picture', message_picture_url: 'https://shop.example/a.png' });
  messages.sendFollowMessage();
  // `say` runs the players itself, without the check for received messages, so the sender sees the
  // gift. It adds no line because gifts are not drawn at once.
  messages.say({ type: 'gift', gift: { name: 'rose', coin: 20 } });
  expect(mockSent).toMatchObject([{ type: 'gift' }]);
  expect(played).toHaveBeenCalledTimes(1);
  expect(messages.lines.get()).toEqual([]);
  room.close();
});

describe('somebody whom the member has blocked', () => {
  const rose = { name: 'rose', coin: 20 };
  // An object is spread last and can replace the type, while a plain string becomes the text of an
  // ordinary message.
  const say = (id: number, message: string | object) =>
    EventBus.emit('SetRadioManagerMessages', {
      type: 'message',
      user: { id },
      ...(typeof message === 'string' ? { text: message } : message),
    });
  function enter() {
    const room = openRoom(false);
    const messages = createMessages(room);
    const played: unknown[] = [];
    messages.play('gift', ({ user }) => played.push(user?.id));
    messages.play('gift_marquee', ({ text }) => played.push(text));
    room.about.change({ phase: 'open' });
    const texts = () => {
      // Received lines wait in a queue that is emptied once a second. Without this tick the test
      // would read the conversation before they are drawn.
      room.clock.change(({ seconds }) => ({ seconds: seconds + 1 }));
      return messages.lines.get().map(({ text }) => text);
    };
    return { room, messages, played, texts };
  }
  // The block list outlives a room, and an entry left here would hide member 5 from later tests.
  afterEach(() => blocked.set(new Map()));

  it('says nothing more there, wherever they were blocked, until the block is lifted', () => {
    const { room, texts } = enter();
    say(5, 'Hey');
    say(6, 'Hi');
    expect(texts()).toEqual(['Hey', 'Hi']);
    say(5, 'Are you there?');
    // 'Hey' is on the screen and 'Are you there?' still waits in the queue. The block has to
    // remove both.
    EventBus.emit('blockUserChanged', 5);
    say(5, 'Answer me');
    expect(texts()).toEqual(['Hi']);
    // Lifting the block brings nothing back: earlier lines were removed, and 'Answer me' was
    // dropped on arrival.
    EventBus.emit('UserUnblocked', 5);
    say(5, 'Good evening');
    expect(texts()).toEqual(['Hi', 'Good evening']);
    room.close();
  });

  it('is named by nobody else at the next visit', () => {
    // The id finds messages from or about the member; the name finds mentions in other people's
    // texts.
    blocked.set(new Map([['5', 'Theo W']]));
    const { room, messages, played, texts } = enter();
    const history = [5, 6].map((id) => ({ type: 'message', user: { id }, text: `by ${id}` }));
    EventBus.emit('RadioMessageHistory', history as never);
    // The mention is cut out and the rest stays. The longer name in the next message starts with
    // the same letters but belongs to somebody else, so it is left whole.
    say(6, '@Theo W you are funny');
    say(6, '@Theo Wells hi');
    // Of the three gifts, the first goes to member 5 and the second comes from them. The third has
    // nothing to do with them and is the one that plays.
    say(6, { type: 'gift', gift: rose, receiveUser: { id: 5 } });
    say(5, { type: 'gift', gift: rose, receiveUser: { id: 6 } });
    say(6, { type: 'gift', gift: rose, receiveUser: { id: 8 } });
    const marquee = { type: 'gift_marquee', fromService: true };
    // The ids in `named` decide here, as the sender is not blocked in either case.
    say(6, { ...marquee, text: 'Ann to Theo', named: [5] });
    say(6, { ...marquee, text: 'Ann to Kai', named: [8] });
    expect(texts()).toEqual(['by 6', 'you are funny', '@Theo Wells hi']);
    expect(played).toEqual([6, 'Ann to Kai']);
    // A run of gifts ends after the block.
    messages.append({ type: 'gift', gift: rose, user: { id: 5 } });
    // `texts` moves the clock on, so a line that had been queued would show by now.
    expect(texts()).toHaveLength(3);
    room.close();
  });
});

it('hides the words of a reported member for the rest of the visit', () => {
  const room = openRoom(false);
  const messages = createMessages(room);
  const say = (text: string) =>
    EventBus.emit('SetRadioManagerMessages', { type: 'message', user: { id: 5 }, text });
  say('Buy here');
  messages.report(5);
  say('Buy now');
  // With this tick the empty list proves that both texts were dropped, and are not merely waiting.
  room.clock.change({ seconds: 1 });
  expect(messages.lines.get()).toEqual([]);
  room.close();
});

it('shows what was said before the member came above what they have heard, once', () => {
  const room = openRoom(false);
  const messages = createMessages(room);
  // The text doubles as the message's UUID, so equal texts count as the same message.
  const said = (text: string, user = { id: 5, name: 'Ann' }) =>
    ({ type: 'message', text, user, messageUUID: text }) as const;
  EventBus.emit('SetRadioManagerMessages', said('third'));
  room.clock.change({ seconds: 1 });
  const own = said('second', { id: 7, name: 'Sam' });
  // 'third' was already heard and is skipped as a repeat. The member's own 'second' is new to this
  // visit and is shown like the others.
  EventBus.emit('RadioMessageHistory', [said('first'), own, said('third')]);
  EventBus.emit('SendBatchMessages', { type: 'Welcome', text: 'Welcome' });
  const texts = messages.lines.get().map(({ text }) => text);
  expect(texts).toEqual(['first', 'second', 'third', 'Welcome']);
  room.close();
});

it('leaves pictures and links to the store to those who lead the room', () => {
  const sendAll = (isHost: boolean) => {
    const room = openRoom(isHost);
    room.about.change({ phase: 'open' });
    const messages = createMessages(room);
    messages.send({ type: 'Picture', message_picture_url: 'a.png' });
    messages.send({ type: 'store_message', text: 'Cans' });
    room.close();
    // `splice` empties the list while counting, so the next call starts from zero.
    return mockSent.splice(0).length;
  };
  expect([sendAll(false), sendAll(true)]).toEqual([0, 2]);
  // A guest who is an admin counts as leading the room, just like the host.
  changeUser({ isAdmin: true });
  expect(sendAll(false)).toBe(2);
});

it('opens the store instead of sending a flying comment that the member can’t pay', async () => {
  changeUser({ coin: 10 });
  const room = openRoom(false);
  room.about.change({ phase: 'open', roomHistoryId: 8 });
  const messages = createMessages(room);
  const send = jest.spyOn(ApiClient.sharedInstance(), 'sendBulletComment');
  send.mockResolvedValue({ coin: 0 });
  await messages.sendBulletComments({ message: 'wow' }, 20);
  // 10 cans don't cover a price of 20: the store opens once, with no request and no message. At a
  // price of 10 the balance just suffices, and the answer's `coin` of 0 becomes the new balance.
  expect([mockStore.mock.calls.length, send.mock.calls.length, mockSent.length]).toEqual([1, 0, 0]);
  await messages.sendBulletComments({ message: 'wow' }, 10);
  expect([session.user?.coin, mockSent.length]).toEqual([0, 1]);
  room.close();
});

it('flies each comment that was paid, once, also one that was corrected after a lost answer', async () => {
  const paid: unknown[] = [];
  // `push` returns the new length, which numbers the payments 1, 2, 3 in the order they were made.
  const { line, operation } = keyedService(({ message }: { message: string }) => ({
    payment: paid.push(message),
  }));
  const client = ApiClient.sharedInstance();
  jest.spyOn(client, 'sendBulletComment').mockImplementation(operation as never);
  const room = openRoom(false);
  room.about.change({ phase: 'open', roomHistoryId: 8 });
  const { sendBulletComments } = createMessages(room);
  line.push('lost', 'cut');
  await sendBulletComments({ message: 'Piad' });
  // The service has booked the comment, but the member has no answer yet, so nothing may fly.
  expect([paid, mockSent]).toEqual([['Piad'], []]);
  // The member reads that the first one is there, and decides about the other one.
  await sendBulletComments({ message: 'Paid' });
  // Other words first settle the open payment: 'Piad' flies with payment 1 through `arrive`, and
  // 'Paid' is not charged. Both calls ended with a failure alert.
  expect([paid, mockSent]).toMatchObject([['Piad'], [{ message: 'Piad', payment: 1 }]]);
  expect(Alerts.failure).toHaveBeenCalledTimes(2);

  line.push('masked', 'cut');
  await sendBulletComments({ message: 'Paid' });
  await openWishes.settle();
  // The earlier wish is settled, so the same words are a new purchase with payment 3, not a repeat
  // of payment 2.
  await sendBulletComments({ message: 'Paid' });
  expect(paid).toEqual(['Piad', 'Paid', 'Paid']);
  expect(mockSent.slice(1)).toMatchObject([
    { message: 'Paid', payment: 2 },
    { message: 'Paid', payment: 3 },
  ]);
  room.close();
});
