/** @jest-environment node */

import { WebSocket } from 'ws';
import { startService } from '../../backend/realtime/startService';
import type { Stream } from '../../backend/world/Streams';
import { openPhone, type Phone, until } from './testing/openPhone';

/**
 * Shared by all tests: what one leaves in the database or on a phone is still there for the next,
 * so tests that need a room open their own.
 */
let service: Awaited<ReturnType<typeof startService>>;
let ann: Phone;
let bob: Phone;

beforeAll(async () => {
  service = await startService();
  const { members } = service.world;
  ann = await openPhone(service.origin, members.add({ name: 'Ann' }));
  bob = await openPhone(service.origin, members.add({ name: 'Bob' }));
  await Promise.all([ann, bob].map(({ firebase, user }) => firebase.login(user)));
});
beforeEach(() => {
  for (const { session, forget } of [ann, bob]) {
    // With `v2` on both sides messages go through `messages_v2`, the list that several tests write
    // to directly. It is set anew each time because the test of the channels replaces the whole
    // config.
    session.config = { radio_message_version: { send: 'v2', listen: 'v2' } };
    forget();
  }
});
afterEach(() => {
  for (const { firebase } of [ann, bob]) firebase.leaveRadio();
});
afterAll(async () => {
  await Promise.all([ann, bob].map(({ close }) => close()));
  service.stop();
});

const live = () => service.databases.live;
const nodeOf = ({ id }: Stream) => `radio_room/${id}`;

/** Ann's room, with her and Bob in it. */
async function openRoom(title: string): Promise<Stream> {
  const stream = service.world.streams.open(ann.member, title);
  ann.firebase.startRadio(stream.id, true, ann.member.id, 1);
  ann.firebase.setRadioRoomTopic(title);
  await enter(stream);
  // `enter` is content with any topic; only this title shows that what Ann wrote has reached Bob.
  await until(() => bob.told('RadioRoomTopic').includes(title));
  return stream;
}
async function enter(stream: Stream) {
  service.world.streams.join(stream, bob.member);
  bob.firebase.startRadio(stream.id, false, ann.member.id, 1);
  // Looks at everything told since the last `forget`. Bob has to forget before he enters a second
  // room, or the topic of the first one ends the wait at once.
  await until(() => bob.told('RadioRoomTopic').length);
}
const texts = (phone: Phone) => phone.told('SetRadioManagerMessages').map(({ text }) => text);
const say = (phone: Phone, room: Stream, text: string) =>
  phone.firebase.sendRealTimeMessage({
    type: 'message',
    room_id: room.id,
    text,
    user: { id: phone.member.id },
  });

it('tells every message once and in order, and on entering what was said before, with a welcome', async () => {
  const room = await openRoom('Messages');
  for (const text of ['1', '2', '3']) say(ann, room, text);
  await until(() => texts(bob).length === 3);
  // Several at once, the last from a phone whose clock is a minute behind.
  const now = Date.now();
  // One update brings all three together, listed out of order on purpose. Their keys sort as `now
  // - 60000`, `now`, `now + 1`, hence 'slow', '4', '5'. The slow one is older by its key than '1'
  // to '3', yet it is told after them: what has been told already is not rearranged.
  live().update({
    [`${nodeOf(room)}/messages_v2/${now + 1}-1`]: { text: '5' },
    [`${nodeOf(room)}/messages_v2/${now}-9`]: { text: '4' },
    [`${nodeOf(room)}/messages_v2/${now - 60_000}-1`]: { text: 'slow' },
  });
  await until(() => texts(bob).length === 6);
  expect(texts(bob)).toEqual(['1', '2', '3', 'slow', '4', '5']);
  // Ann's first three messages leave in one loop, possibly within the same millisecond, so the
  // time alone could not tell them apart.
  const stamps = ann
    .told('SetRadioManagerMessages')
    .slice(0, 3)
    .map((sent) => sent.messageUUID);
  expect(new Set(stamps).size).toBe(3);

  bob.firebase.leaveRadio();
  // Without this the waits below would be met by what Bob heard on his first visit.
  bob.forget();
  await enter(room);
  await until(() => texts(bob).length);
  // Only the newest message is told as a message on entering. Those from before come separately as
  // history, where 'slow' and '4', written above without a type, do not appear.
  expect(texts(bob)).toEqual(['5']);
  await until(() => bob.told('SendBatchMessages').length);
  const [history = []] = bob.told('RadioMessageHistory');
  expect(history.map(({ text }) => text)).toEqual(['1', '2', '3']);
  expect(bob.told('SendBatchMessages')).toMatchObject([{ type: 'Welcome' }]);
});

it('shows a host who is there, whatever a connection says that was lost before', async () => {
  const state = `${nodeOf(await openRoom('Here'))}/online_state`;
  await until(() => live().read(`${state}/online`));
  // Plays the server that notices the end of an old connection late. Nobody else touches the flag
  // afterwards, so it can turn true again only if Ann's phone answers the change; the last wait is
  // the actual check.
  live().set(state, { online: false });
  await until(() => live().read(`${state}/online`));
});

it('loads of a long talk only the end', async () => {
  const room = await openRoom('Long');
  bob.firebase.leaveRadio();
  const line = { type: 'message', text: 'x'.repeat(1000) };
  // Makes 2,000 lines of 1,000 characters, about two million for each of the three lists. The keys
  // rise by one from nine seconds ago, so all of them are distinct and in the past.
  const talk = Array.from({ length: 2000 }, (_, i) => [`${Date.now() - 9000 + i}-1`, line]);
  for (const list of ['messages_v2', 'broadcast_messages', 'concurent_user_id'])
    live().set(`${nodeOf(room)}/${list}`, Object.fromEntries(talk));
  // The spy still lets the data through. It starts after the lists are written, so that filling
  // them is not counted, and sees the sockets of this class in the whole process, in which the
  // service runs too.
  const sent = jest.spyOn(WebSocket.prototype, 'send');
  await enter(room);
  await until(() => texts(bob).length);
  const length = sent.mock.calls.reduce((sum, [data]) => sum + String(data).length, 0);
  sent.mockRestore();
  // Room for fewer than 200 of the 6,000 lines, so loading even one list in full would fail.
  expect(length).toBeLessThan(200_000);
});

it('is silent while minimized, up to date when resumed, and forgotten when left', async () => {
  const room = await openRoom('Before');
  const barred = `${nodeOf(room)}/comment_blacklist`;
  // An empty string means that an empty list was told, undefined that none was told at all.
  const blockList = () => bob.told('RadioRoomCommentBlacklist').at(-1)?.blockList.join();
  live().set(barred, { 0: 7 });
  await until(() => blockList() === '7');
  bob.firebase.minimizeRadio();
  bob.forget();
  live().set(barred, null);
  ann.firebase.setRadioRoomTopic('After');
  say(ann, room, 'hi');
  // Messages and users are still told while minimized. Waiting for them gives the earlier change
  // of topic time to arrive, so that the empty list below shows silence and not mere delay.
  await until(() => texts(bob).includes('hi') && bob.told('RadioRoomUsers').length);
  expect(bob.told('RadioRoomTopic')).toEqual([]);

  bob.user.favorLanguages = [2];
  bob.firebase.startRadioWithRoleback();
  // Read without waiting: resuming has to tell the current state at once, from what the phone kept
  // up to date while minimized. The block list has gone from '7' to empty in the meantime.
  expect([bob.told('RadioRoomTopic'), blockList()]).toEqual([['After'], '']);
  live().set('radio_vote', { enabled: true, end_at: '2999-01-01', event: 'songs' });
  await until(() => bob.told('RadioVote').length);
  // The effect comes after the vote. Once it is here, a second report of the vote, as from
  // listeners attached twice on resuming, would have had its chance to show.
  ann.firebase.setRoomEffect({ name_id: 'rain' });
  await until(() => bob.told('RadioRoomEffect').length);
  expect(bob.told('RadioVote')).toHaveLength(1);

  const other = service.world.streams.open(service.world.members.add(), 'Elsewhere');
  // Bob does not leave the first room: starting another one has to end the first by itself. The
  // topic 'Gone' and Ann's question must then not reach him.
  bob.firebase.startRadio(other.id, false, other.host.id, 1);
  bob.forget();
  ann.firebase.setRadioRoomTopic('Gone');
  say(ann, room, 'anybody there?');
  // No phone hosts this room, so the topic is written directly.
  live().set(`${nodeOf(other)}/topic`, 'Elsewhere');
  await until(() => bob.told('RadioRoomTopic').length);
  expect([bob.told('RadioRoomTopic'), texts(bob)]).toEqual([['Elsewhere'], []]);
  bob.user.favorLanguages = [1];
});

it('tells of what all rooms share also that it has gone', async () => {
  const monsters = () => bob.told('RadioRoomRadioMonsterData');
  await openRoom('Monsters');
  // On entering, missing monsters are not told. Only their removal later is, as an empty list.
  expect(monsters()).toEqual([]);
  live().set('radio_monster', [{ banner_id: 5 }]);
  await until(() => monsters().length === 1);
  live().set('radio_monster', null);
  await until(() => monsters().length === 2);
  expect(monsters()).toEqual([[{ banner_id: 5 }], []]);
});

it('tells of members who come, and not of those who were away for a moment', async () => {
  // The times are milliseconds relative to now. Someone last seen 'on' 100 seconds ago counts as
  // still there, after 200 seconds as new; someone who left a minute ago is merely back.
  const visits: [last: object | null, mayJoin: boolean][] = [
    [null, true],
    [{ status: 'on', timeStamp: -100_000 }, false],
    [{ status: 'on', timeStamp: -200_000 }, true],
    [{ status: 'off', timeStamp: -60_000 }, false],
  ];
  for (const [last, mayJoin] of visits) {
    const room = service.world.streams.open(service.world.members.add(), 'Visits');
    const visit = `${nodeOf(room)}/concurent_user_id/${bob.member.id}`;
    const timeStamp = last && Date.now() + (last as { timeStamp: number }).timeStamp;
    live().set(visit, last && { ...last, timeStamp });
    // The host here has no phone that would set a topic, and `enter` waits for one.
    live().set(`${nodeOf(room)}/topic`, 'Visits');
    bob.forget();
    await enter(room);
    await bob.firebase.sendRealTimeMessage({
      type: 'join',
      room_id: room.id,
      user: { id: bob.member.id },
    });
    // Sent after the join, so once it arrives, a join that was going to be told has been told too.
    // This makes the absence of one meaningful.
    say(bob, room, 'hi');
    await until(() => texts(bob).includes('hi'));
    const joined = bob.told('SetRadioManagerMessages').some(({ type }) => type === 'join');
    // The visit is compared with itself only to show in the output which case failed.
    expect([last, joined]).toEqual([last, mayJoin]);
    // The host and Bob, whatever the phones have counted.
    expect(live().read(`${nodeOf(room)}/concurent_users`)).toBe(2);
    bob.firebase.leaveRadio();
    // Lets the end of this visit be written before the next round begins.
    await until(() => (live().read(visit) as { status?: string }).status === 'off');
  }
});

it('brings a gift to the room that it is for, though its sender has gone on', async () => {
  const room = await openRoom('Late gift');
  const next = service.world.streams.open(service.world.members.add(), 'Next');
  bob.firebase.startRadio(next.id, false, next.host.id, 1);
  const rose = { gift: { name: 'rose', coin: 10 } };
  const paid = { by: bob.member, type: 'gift', content: rose } as const;
  // The payment is recorded for the first room while Bob is already in the next one. The gift has
  // to follow its `room_id` and not the room that is open on the phone.
  const payment = service.world.streams.recordPayment(room, paid);
  await bob.firebase.sendRealTimeMessage({
    type: 'gift',
    room_id: room.id,
    user: { id: bob.member.id },
    payment,
    ...rose,
  });
  await until(() => ann.told('SetRadioManagerMessages').at(-1)?.gift?.name === 'rose');
  expect(live().read(`${nodeOf(next)}/messages_v2`)).toBeNull();
});

it('closes the seats, ends the room for all, and shows that the host has gone', async () => {
  const room = await openRoom('Seats');
  ann.firebase.setOnAirFeature(true);
  ann.firebase.setUserOnAir(ann.member.id, { type: 'on_mic' });
  bob.firebase.setUserOnAir(bob.member.id, { type: 'raise_hand' });
  const types = () =>
    Object.values(bob.told('RadioOnAir').at(-1) ?? {})
      .map(({ type }) => type)
      .join();
  await until(() => types() === 'on_mic,raise_hand');
  ann.firebase.setOnAirFeature(false);
  // Closing the seats cancels Bob's raised hand, while the host keeps the microphone.
  await until(() => types() === 'on_mic,cancel');
  // With `true` the host ends the room for everybody; without it, as in the other tests, only the
  // phone leaves.
  ann.firebase.leaveRadio(true);
  await until(() => bob.told('RadioForceLeft').includes(true));
  expect(live().read(`${nodeOf(room)}/host_left`)).toBe(true);
});

it('dresses the member in what is owned and chosen, and shows the host’s background', async () => {
  const own = (kind: string, { id }: Phone['member']) => `${kind}/en/${id}`;
  // Written before anyone enters, so that the first report can be complete. The chosen number
  // picks the owned item with that `id`: 4 gives 'confetti' and 7 gives 'moon'.
  live().update({
    [own('radio_rewards', bob.member)]: { user_join: [{ id: 4, url: 'confetti' }] },
    [own('radio_user_custom_reward', bob.member)]: { user_join: 4 },
    [own('radio_rewards', ann.member)]: { streamer_panel_background: [{ id: 7, url: 'moon' }] },
    [own('radio_user_custom_reward', ann.member)]: { streamer_panel_background: 7 },
  });
  await openRoom('Decorations');
  await until(() => bob.told('RadioRoomPanelBackground').includes('moon'));
  // The first event must already hold the join effect. A choice that comes before the decorations
  // finds nothing owned and stays silent; the decorations then report with `hideJoinMessage`
  // false.
  const [effect] = bob.told('RadioCommentEffect');
  expect(effect).toMatchObject({ join_effect: 'confetti', hideJoinMessage: false });

  // Bob owns no item 99, so the effect disappears. As this is a change and not a visit, the join
  // message stays hidden.
  await bob.firebase.setFirebaseLiveCustomRewardSetting({ user_join: 99 });
  const last = () => bob.told('RadioCommentEffect').at(-1);
  await until(() => last()?.hideJoinMessage && !last()?.join_effect);
});

it('lets others see what a host wears, also what she has not chosen herself, and what is new', async () => {
  const { id } = ann.member;
  const frames = [{ id: 3, url: 'garden' }];
  live().update({
    [`radio_rewards/en/${id}`]: { frames },
    [`radio_user_custom_reward/en/${id}`]: null,
  });
  // The frame is known to Ann's phone alone, as her record in the database was just emptied.
  // Starting the room makes the phone notice that `frames` is not stored and save it.
  ann.session.appLiveCustomReward = { en: { [id]: { frames: 3 } } };
  // Bob looks at a list. In her room he would hear of each change, sooner or later.
  const room = service.world.streams.open(ann.member, 'Frames');
  ann.firebase.startRadio(room.id, true, id, 1);
  await until(() => Object(live().read(`radio_user_custom_reward/en/${id}`)).frames === 3);

  // In her room he would hear of it by himself.
  bob.firebase.leaveRadio();
  bob.session.appLiveCustomReward = {};
  bob.session.liveReward = {};
  // Bob's own id is left out of the answer. For Ann, the frame 3 differs from his empty table and
  // is not among the rewards he knows, so both her choice and her rewards are loaded.
  expect(await bob.firebase.renewDecorations([id, bob.member.id])).toEqual([id]);
  expect(bob.session.appLiveCustomReward.en?.[id]).toEqual({ frames: 3 });
  expect(bob.session.liveReward?.en?.[id]).toEqual({ frames });
  // Her card on the list shows no frame for a seat, but her room does.
  live().set(`radio_user_custom_reward/en/${id}/streamer_avatar`, 4);
  // `streamer_avatar` is no kind that cards show, so Ann is not reported as changed, yet the
  // session takes over the new choice.
  expect(await bob.firebase.renewDecorations([id])).toEqual([]);
  expect(bob.session.appLiveCustomReward.en?.[id]).toEqual({ frames: 3, streamer_avatar: 4 });
});

it('saves a choice beside those of other phones, and tells when it has not', async () => {
  const { id } = bob.member;
  const place = `radio_user_custom_reward/en/${id}`;
  const tablet = await openPhone(service.origin, bob.member);
  await tablet.firebase.login(tablet.user);
  live().set(place, { tag: 8, user_join: 4 });
  // The phone's older data counts least.
  bob.session.appLiveCustomReward = { en: { [id]: { tag: 7, user_join: 4 } } };
  const changed = jest.fn();
  const stop = bob.firebase.listenToOwnDecorations(changed);
  // Both save at the same time. Each change is computed from the value stored at that moment, so
  // the result is the same whichever comes first.
  await Promise.all([
    bob.firebase.setFirebaseLiveCustomRewardSetting({ frames: 2 }),
    tablet.firebase.setFirebaseLiveCustomRewardSetting({ user_join_animation: 5 }),
  ]);
  // The stored tag 8 wins over the phone's older 7. Choosing `user_join_animation` removes
  // `user_join`, and the phone's old copy of it must not bring it back.
  const saved = { tag: 8, frames: 2, user_join_animation: 5 };
  expect(live().read(place)).toEqual(saved);
  await until(() => bob.session.appLiveCustomReward.en?.[id]?.user_join_animation === 5);
  expect(bob.session.appLiveCustomReward.en?.[id]).toEqual(saved);
  expect(changed).toHaveBeenCalled();
  stop();

  service.refuseWrite(place);
  // The refusal reaches the caller, and the session is merged only after a successful write, so
  // both the database and the phone keep the former choice.
  await expect(bob.firebase.setFirebaseLiveCustomRewardSetting({ tag: 9 })).rejects.toThrow();
  expect(live().read(place)).toEqual(saved);
  expect(bob.session.appLiveCustomReward.en?.[id]).toEqual(saved);

  // Arabic has no decorations, so nothing is saved.
  tablet.user.favorLanguages = [19];
  await tablet.firebase.setFirebaseLiveCustomRewardSetting({ streamer_sticker: 1 });
  expect(Object.keys(Object(live().read('radio_user_custom_reward')))).toEqual(['en']);
  await tablet.close();
});

it('is greeted and answered by a resident who hosts', async () => {
  const { members, residents, streams, clock } = service.world;
  const rain = members.add({ name: 'Rain' });
  residents.add(rain);
  const room = streams.open(rain, 'Rainy night');
  await enter(room);
  expect(bob.told('RadioRoomTopic')).toEqual(['Rainy night']);
  await say(bob, room, 'hello');
  await until(() => texts(bob).length);
  // The world's clock is moved by hand, so the resident's answer does not have to be awaited in
  // real time.
  clock.move(3_000);
  await until(() => texts(bob).length === 2);
  clock.move(3_000);
  expect(bob.told('SetRadioManagerMessages').at(-1)?.user?.name).toBe('Rain');
});

it('bars members for a host’s rooms or, by an administrator, for all', async () => {
  const accepted = async () => ({});
  Object.assign(ann.client, { addToStreamBlacklist: accepted, unblockUser: accepted });
  const room = await openRoom('Barred');
  await ann.firebase.addUserToCommentBlackListByStreamer(7, room.id);
  await ann.firebase.addUserToCommentBlackListByStreamer(8, room.id, true);
  const blockList = () => bob.told('RadioRoomCommentBlacklist').at(-1)?.blockList.join();
  // Only 7 shows up in the list that the room tells; 8, barred with the additional `true`, does
  // not.
  await until(() => blockList() === '7');
  await ann.firebase.removeUserFromCommentBlackListByStreamer(7, room.id);
  await until(() => blockList() === '');

  // Between two rooms it applies to the next one, unless the service has refused it.
  ann.firebase.leaveRadio();
  await ann.firebase.addUserToCommentBlackListByStreamer(6);
  const refusal = new ann.ServerError({ message: 'refused' });
  ann.client.unblockUser = () => Promise.reject(refusal);
  // The service is asked first. Its refusal is passed on, and 6 stays in the host's list.
  await expect(ann.firebase.removeUserFromCommentBlackListByStreamer(6)).rejects.toThrow('refused');
  expect(live().read(`radio_comment_blacklist_by_streamer/${ann.member.id}`)).toEqual({ 0: 6 });

  // Does nothing for a member who is no administrator, and does not fail either.
  await ann.firebase.addUserToCommentBlackList(9);
  ann.user.isAdmin = true;
  // The flag on the phone makes it try, but the service goes by its own record of the member,
  // which changes only below. So 9 is never stored, and 10 is the only entry in the end.
  await expect(ann.firebase.addUserToCommentBlackList(9)).rejects.toThrow();
  ann.member.is_admin = true;
  await ann.firebase.addUserToCommentBlackList(10);
  expect(live().read('radio_comment_blacklist')).toEqual({ 0: 10 });
});

it('carries messages over the channel that the room names, and over the database when it fails', async () => {
  for (const { session } of [ann, bob]) {
    // Replaces the config with the `v2` version, so messages sent through the database now go to
    // `messages`.
    session.config = { rtm_action_config: { send_firebase: true, show_alert: true } };
  }
  const room = await openRoom('Channels');
  for (const { messaging, member } of [ann, bob]) {
    await messaging.logout();
    await messaging.start(member.id);
    await messaging.joinChannel({ roomHistoryId: room.id });
  }
  ann.firebase.setupRTMConfig({ send: ['agora'], listen: ['agora'] });
  await until(() => live().read(`${nodeOf(room)}/rtm_config`));
  say(ann, room, 'by channel');
  await until(() => texts(bob).length);
  // Bob has the message although the database has none, so it can only have come by the channel.
  expect(live().read(`${nodeOf(room)}/messages`)).toBeNull();

  // Ann can no longer send by the channel that the room still names. Her next message has to
  // arrive through the database, and her phone is told of the failure.
  ann.messaging.leaveChannel();
  ann.firebase.setupRTMConfig({ send: ['agora'], listen: ['agora'] });
  say(ann, room, 'by database');
  await until(() => texts(bob).length === 2);
  expect(texts(bob)).toEqual(['by channel', 'by database']);
  expect(ann.told('AgoraRTMDisconnect')).toEqual(['message']);
});

it('brings what was said without a connection to a room that has gone on talking, once', async () => {
  const room = await openRoom('Lively');
  await bob.setOnline(false);
  say(bob, room, 'from the lift');
  // These 60 entries fill the end of the list while Bob is away. A message that kept its place
  // from before would lie behind them, out of reach for a phone that follows only the end.
  const said = Array.from({ length: 60 }, (_, i) => [
    `${service.world.clock.now() + i}-1`,
    { type: 'a' },
  ]);
  live().update({ [`${nodeOf(room)}/messages_v2`]: Object.fromEntries(said) });
  // Keeps the real function, since the replacement below would otherwise call itself. The phones'
  // timer and the service's clock then both move on by ten seconds.
  const now = performance.now.bind(performance);
  const passing = jest.spyOn(performance, 'now').mockImplementation(() => now() + 10_000);
  service.world.clock.move(10_000);
  await bob.setOnline(true);
  await until(() => texts(ann).includes('from the lift'));
  say(bob, room, 'and now');
  await until(() => texts(ann).includes('and now'));
  // The 60 entries have no text and are filtered out. The exact list also shows that the delayed
  // message came only once, before the later one.
  expect(texts(ann).filter(Boolean)).toEqual(['from the lift', 'and now']);
  passing.mockRestore();
});
