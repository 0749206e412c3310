/*
 * Runs ChatroomViewModel against a faked ApiClient whose room is a plain array, and follows what
 * the list shows as entries are loaded, heard, sent, refused and sent again. openRoom sets up the
 * server's side with a model, and holdMessage keeps a sent text open until the test takes or
 * refuses it, so the states in between can be seen.
 */
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { RoomDetail } from '@/models/RoomDetail';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import { isSameRoom } from './ChatRoom';
import { ChatroomViewModel } from './ChatroomViewModel';

jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));

const client = ApiClient.sharedInstance();
const me = { id: 1 };
const friend = { id: 2, name: 'Ann' };

/** A conversation on the server, the oldest entry first. */
function openRoom(count: number) {
  const write = (id: number, user = friend) =>
    Object.assign(new RoomHistory(), { id, user, message: `text ${id}`, roomType: 4 });
  const histories = Array.from({ length: count }, (_, place) => write(place + 1));
  jest.spyOn(client, 'getAdaStreamers').mockRejectedValue(new Error('no answer'));
  const fetchRoom = jest
    .spyOn(client, 'fetchRoom')
    .mockImplementation(async ({ limit = 0, offset = 0 }) => {
      // The offset counts back from the newest entry. With 61 entries, limit 50 and offset 51, end
      // is 10 and the slice holds texts 1 to 10. Math.max matters because slice would count a
      // negative index from the end.
      const end = histories.length - offset;
      return Object.assign(new RoomDetail(), {
        other: friend,
        state: 'normal',
        histories: histories.slice(Math.max(0, end - limit), Math.max(0, end)),
      });
    });
  const model = new ChatroomViewModel({ kind: 'pair', id: 7 });
  // Hands the model the deliveries of its own room and leaves out those of others.
  EventBus.addListener('ChatDelivery', ({ room, message }) => {
    if (isSameRoom(room, model.room)) model.hearDelivery(message);
  });
  // An entry on its way or refused shows its sending state in place of its words.
  const texts = () => model.messages.get().rows.map(({ text, sending }) => sending ?? text);
  return { model, texts, histories, write, fetchRoom };
}

/** The server takes its time over a message; the test says how it ends. */
function holdMessage() {
  let end: { take: () => void; refuse: () => void } | undefined;
  const sending = jest.spyOn(client, 'sendTextMessage').mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        // Lets the test end the request later. Each new request replaces these two, so take and
        // refuse act on the latest.
        end = { take: () => resolve({ coin: 0 }), refuse: () => reject(new Error('refused')) };
      }),
  );
  // A timer runs after the promise callbacks already waiting, so the model has dealt with the
  // answer before the test looks.
  const settle = () => new Promise((resolve) => setTimeout(resolve));
  return {
    sending,
    async take() {
      end?.take();
      await settle();
    },
    async refuse() {
      end?.refuse();
      await settle();
    },
  };
}

beforeEach(() => {
  // A new user for each test, as sending changes the coins.
  session.user = Object.assign(new User(), { ...me, coin: 20 });
});
afterEach(() => jest.restoreAllMocks());

it('pages back without gap or repetition, whatever is written meanwhile', async () => {
  const { model, histories, write, fetchRoom } = openRoom(60);
  await model.messages.load();
  expect(model.get()).toMatchObject({ isWhole: false, invalidChat: false, other: friend });
  histories.push(write(61));
  model.hear('message', { id: 7, message: 'text 61', user: friend } as never);
  await model.messages.more();
  const { rows } = model.messages.get();
  expect(rows.map(({ text }) => text)).toEqual(
    Array.from({ length: 61 }, (_, place) => `text ${61 - place}`),
  );
  // The offset is the 50 entries loaded plus the one heard since. An offset of 50 would bring text
  // 11 a second time.
  expect(fetchRoom).toHaveBeenLastCalledWith({ room_id: 7, limit: 50, offset: 51 });
});

it('shows a text at once, marks it failed, and sends it again', async () => {
  const { model, texts } = openRoom(1);
  const server = holdMessage();
  await model.messages.load();
  model.sendTextMessage('hi');
  expect(texts()).toEqual(['pending', 'text 1']);
  await server.refuse();
  expect(texts()).toEqual(['failed', 'text 1']);
  const [failed] = model.messages.get().rows;
  // An entry has no time until the server has taken it.
  expect(failed?.createdAt).toBeUndefined();

  // It waits for whoever opens the chat again.
  const later = new ChatroomViewModel({ kind: 'pair', id: 7 });
  // The second model has loaded nothing, so the failed entry must be kept outside the first.
  expect(later.messages.get().rows).toEqual([failed]);

  model.retry(failed?._id ?? '');
  await server.take();
  expect(texts()).toEqual(['hi', 'text 1']);
  expect(server.sending).toHaveBeenCalledTimes(2);
  // The coin in the server's answer becomes the balance: 20 before, 0 after.
  expect(session.user?.coin).toBe(0);
});

it('keeps what is on its way when the list is loaded anew, and shows it once', async () => {
  const { model, texts, histories, write } = openRoom(1);
  const server = holdMessage();
  await model.messages.load();
  model.sendTextMessage('text 2');
  // The server's list doesn't hold the text yet, so a reload that simply replaced the rows would
  // drop it.
  await model.messages.refetch();
  expect(texts()).toEqual(['pending', 'text 1']);
  // Now the server has the text too, under an id that the pending entry doesn't know.
  histories.push(write(2, me as typeof friend));
  await server.take();
  expect(texts()).toEqual(['text 2', 'text 1']);
});

// A room id decides where there is one. Without it the sender must be the partner. News of a
// random text room is refused here even though its room_id matches.
it.each([
  [{ room_id: 7, user: friend }, true],
  [{ room_id: 8, user: friend }, false],
  [{ user: friend }, true],
  [{ user: { id: 3 } }, false],
  [{ is_random_text_room: true, random_text_room_id: 9, room_id: 7, user: friend }, false],
])('%j is for this room: %s', async (news, taken) => {
  const { model } = openRoom(0);
  // The partner is known only from the fetched room, and news without a room id is matched by
  // partner.
  await model.messages.load();
  expect(model.takes(news as never)).toBe(taken);
});
