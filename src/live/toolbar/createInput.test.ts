/*
 * Checks createInput against a fake room: plain messages, phone verification, mentions, and the
 * price and late answers of flying comments. open puts a member in the session, builds the input
 * and returns it with the mocks. The fake play keeps the listener that createInput registers, and
 * fly calls it as if the member's comment had appeared, so a test decides whether this comes
 * before, after or without the answer to the payment.
 */
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { LiveRoom } from '../room/Room';
import { createInput } from './createInput';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names begin with mock.
 */
const mockVerify = jest.fn();
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({ forumFacebookVerified: mockVerify }),
}));

/**
 * The index is the selectedBullet: place 2 is the one that can be free, and place 1 has no
 * text_limit, so 30 applies.
 */
const kinds = [
  { bullet_type: 'normal', category: 'normal', coin: 5, text_limit: 5 },
  { bullet_type: 'advanced', category: 'normal', coin: 20 },
  { bullet_type: 'vip', category: 'vip', coin: 50, text_limit: 60 },
];

/** Opens a room's input for a member with these fields. */
function open(member: Partial<User> = {}, isOnMic = false) {
  // Set before createInput runs, as that picks the first kind from session.user at once.
  session.user = Object.assign(new User(), {
    id: 7,
    coin: 10,
    vipBadgeLevel: 0,
    livePhoneVerified: true,
    bulletsInfo: kinds,
    vLevelPrivilege: { bullet_comment: { vip: 3 }, free_bullet_comment: 10 },
    ...member,
  });
  let hear = (_: object) => {};
  const fly = (message: string) => hear({ user: session.user, message });
  const messages = {
    sendTextMessage: jest.fn(() => true),
    sendBulletComments: jest.fn(async ({ message }: { message: string }, _cans?: number) =>
      fly(message),
    ),
    play(_: string, react: typeof hear) {
      hear = react;
    },
  };
  const navigator = { push: jest.fn() };
  const seats = { isOnMic: () => isOnMic };
  const room = { isHost: false, messages, seats, navigator } as unknown as LiveRoom;
  return { input: createInput(room), messages, navigator, fly };
}

// Clears the calls of mockVerify, which the tests share; open makes the other mocks anew.
beforeEach(() => jest.clearAllMocks());

it('sends a text and empties the field, unless there is nothing to say or the text was refused', async () => {
  const { input, messages } = open();
  await input.send();
  input.change({ text: ' ' });
  await input.send();
  expect(messages.sendTextMessage).not.toHaveBeenCalled();
  input.change({ text: 'hi' });
  messages.sendTextMessage.mockReturnValueOnce(false);
  await input.send();
  expect(input.get().text).toBe('hi');
  await input.send();
  expect(input.get()).toMatchObject({ text: '', isTyping: false });
});

it('keeps the text of members who have to verify their phone first', async () => {
  const { input, messages } = open({ livePhoneVerified: false });
  input.change({ text: 'hi' });
  await input.send();
  expect(mockVerify).toHaveBeenCalled();
  expect(messages.sendTextMessage).not.toHaveBeenCalled();
  expect(input.get().text).toBe('hi');
});

it('speaks to somebody, but not in a comment that all are to see', () => {
  const { input } = open();
  input.change({ text: 'what I was about to say' });
  input.tagUser('Ann');
  expect(input.get()).toMatchObject({ text: '@Ann ', isTyping: true });
  input.switchBullet();
  expect(input.get()).toMatchObject({ isBullet: true, text: '' });
  input.tagUser('Ann');
  expect(input.get().text).toBe('');
  input.switchBullet();
  // The text has 9 UTF-16 units, 5 for the mention with its space and 2 for each emoji. It isn't a
  // bare mention, so switching keeps it and cuts it to the limit of 5.
  input.change({ text: '@Ann 😀😀' });
  input.switchBullet();
  expect(input.get().text).toBe('@Ann ');
});

it.each<[string, Partial<User>, number, number | undefined]>([
  ['for everybody', {}, 1, 20],
  ['of a noble kind', { vipBadgeLevel: 5 }, 2, 50],
  ['of a noble kind, for the highest levels', { vipBadgeLevel: 10 }, 2, 0],
  ['for everybody, also for them', { vipBadgeLevel: 10 }, 0, 5],
  ['of a noble kind without the level', {}, 2, undefined],
])('names the price of a flying comment %s', async (_, member, selectedBullet, cans) => {
  const { input, messages, navigator } = open(member);
  input.change({ isBullet: true, selectedBullet, text: 'wow' });
  await input.send();
  // lastCall is undefined if nothing was sent, so the last case expects no price but the levels
  // screen.
  expect(messages.sendBulletComments.mock.lastCall?.[1]).toBe(cans);
  expect(navigator.push).toHaveBeenCalledTimes(cans === undefined ? 1 : 0);
  expect(input.get().text).toBe(cans === undefined ? 'wow' : '');
});

it('charges once for two presses, and keeps the text of a comment until it flies', async () => {
  const { input, messages, fly } = open({}, true);
  let answer = () => {};
  messages.sendBulletComments.mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  input.change({ isBullet: true, text: 'wow' });
  const refused = input.send();
  // The first call has set isSending before it waits, so this one returns without paying.
  await input.send();
  expect(messages.sendBulletComments).toHaveBeenCalledTimes(1);
  answer();
  await refused;
  expect(input.get()).toMatchObject({ text: 'wow', isBullet: true, isSending: false });
  // It was paid after all. Members on a seat return to speaking.
  fly('wow');
  expect(input.get()).toMatchObject({ text: '', isBullet: false });
});

it('takes no cans for the correction of a comment that turns out to fly, and keeps its words', async () => {
  const { input, messages, fly } = open();
  messages.sendBulletComments.mockResolvedValueOnce();
  input.change({ isBullet: true, text: 'waw' });
  await input.send();
  input.change({ text: 'wow' });
  // Nothing is being paid any more and the field holds other words, so the input leaves comment
  // mode and the correction goes out as a plain message.
  fly('waw');
  expect(input.get()).toMatchObject({ text: 'wow', isBullet: false });
  await input.send();
  expect(
    [messages.sendBulletComments, messages.sendTextMessage].map(({ mock }) => mock.calls.length),
  ).toEqual([1, 1]);

  // Whoever goes on writing while one is paid can send the next.
  messages.sendBulletComments.mockImplementationOnce(async ({ message }) => {
    // This time the comment flies while it is still being paid, so the new words stay a flying
    // comment.
    input.change({ text: 'and' });
    fly(message);
  });
  input.change({ isBullet: true, text: 'wow' });
  await input.send();
  expect(input.get()).toMatchObject({ text: 'and', isBullet: true });
});
