/** @jest-environment node */
import { readFileSync } from 'node:fs';
import { WantTargetLabel } from '@/auth/onboarding/WantTargetLabel';
import { PASSWORD } from './seed/written/accounts';
import { type Backend, startBackend } from './server';
import { presentNamed } from './world/presents';
import type { World } from './world/World';

let backend: Backend;
let world: World;
beforeEach(async () => {
  backend = await startBackend({ port: 0, control: true });
  world = backend.world;
});
// Returning the promise makes Jest wait until the port is given back. Closing also destroys the
// connections that fetch keeps alive, so they can't hold it up.
afterEach(() => backend.close());

/** Sends "VERB /path" with a JSON body. */
async function ask(route: string, body: object = {}) {
  // The route is cut at its space, so a path must not contain another one. A GET drops the body
  // without a word: its token and parameters belong in the query. The status is ignored, and a
  // refusal shows as an error in the JSON. A broken connection, or an answer that isn't JSON,
  // rejects.
  const [method, path] = route.split(' ');
  const sent = method === 'GET' ? undefined : JSON.stringify(body);
  const reply = await fetch(`${backend.origin}${path}`, { method, body: sent });
  return reply.json();
}

/**
 * Gives the user as the login answered it, with token and balances. That is a copy from JSON: what
 * a member has later must be read from world.members. After a refused login it would be undefined,
 * and taking a token from it would throw.
 */
const signIn = async (name: string) =>
  (await ask('POST /api/users/login', { email: `${name}@orlem.example`, password: PASSWORD })).user;

/**
 * Compared with toEqual, this also fails when the error carries something more, such as a code.
 */
const refusal = (message: string) => ({ error: { message } });

/**
 * The file goes under the name "image" even when it is a sound. No content type is set, because
 * fetch has to write it together with the boundary of the form. The result is the response itself
 * rather than its JSON, so that a test can also look at the status.
 */
const post = (path: string, file: Blob, fields: Record<string, string> = {}) => {
  const form = new FormData();
  form.append('image', file as never, 'image.jpg');
  for (const [key, value] of Object.entries(fields)) form.append(key, value);
  return fetch(`${backend.origin}${path}`, { method: 'POST', body: form });
};

describe('who asks', () => {
  // Sam's token comes with the id of another member, 101, under two names, and the answer is still
  // about Sam. Without a token the same id opens nothing: the request is refused as that of
  // somebody who isn't signed in.
  it('is told by the token alone', async () => {
    const { token } = await signIn('sam');
    const asked = await fetch(`${backend.origin}/api/me?token=${token}&user_id=101&id=101`);
    await expect(asked.json()).resolves.toMatchObject({ name: 'Sam' });
    await expect(ask('POST /api/me/rewards/1/finish', { user_id: 101 })).resolves.toEqual(
      refusal('Please sign in again.'),
    );
  });

  // 101 is Mia. The name and the online state show that her profile really came back, so the
  // missing fields are left out on purpose and not for want of an answer.
  it('sees of others only what is theirs to show', async () => {
    const { token } = await signIn('sam');
    const reply = await fetch(`${backend.origin}/api/professions/101?token=${token}`);
    const other = await reply.json();
    expect(other).toMatchObject({ name: 'Mia', online: true });
    for (const secret of ['token', 'email', 'coin', 'lat', 'firebase_token', 'phone_login_token']) {
      expect(other).not.toHaveProperty(secret);
    }
  });

  // The first request merely claims a gift, with valid tokens and a price, and no room hears of
  // it. The second gives the present through the route that takes coins, and the event then
  // carries the stream, the giver and the present from the service's own list.
  it('can tell every room of what was given, and of nothing else', async () => {
    const { id, token } = await signIn('sam');
    const told = jest.fn();
    world.events.on('marquee', told);
    const [stream] = world.streams.onAir;
    const [sam, host] = [world.members.withId(id), stream?.host];
    const marquee = { token, room_id: stream?.id, gift_name: 'Rocket', gift_price: 5200 };
    await ask('POST /SendGiftMarquee', { ...marquee, id_token: world.idTokens.issue(id) });
    expect(told).not.toHaveBeenCalled();

    // Sam gets his coins after the claim has been checked. The member in the world is changed
    // directly, since the user from signIn is a copy that the service doesn't see.
    Object.assign(sam ?? {}, { coin: 5200 });
    const rocket = { token, name: 'rocket', room_history_id: stream?.id, other_user_id: host?.id };
    await ask('POST /api/professions/give_present', rocket);
    expect(told).toHaveBeenCalledWith({ stream, by: sam, present: presentNamed('rocket') });
  });

  // The address is registered with capitals and signs in without them. The profile is sent twice
  // with the token from registering, and the later name stays. The birthday 1999/4/7 comes back as
  // 1999-04-07, and the languages as favor_languages. At the end, the same address can't be
  // registered again, and an empty password doesn't sign in.
  it('registers, fills in a profile more than once, and signs in again', async () => {
    const account = { email: 'New.Face@orlem.example', password: 'abcd1234' };
    const { user } = await ask('POST /api/users/register', account);
    expect(user).not.toHaveProperty('name');
    const profile = { token: user.token, birthday: '1999/4/7', gender: false, languages: [2] };
    for (const name of ['Kim', 'Kim Lee']) {
      await ask('POST /mobileapi/user/info/register', { ...profile, name });
    }
    const again = await ask('POST /api/users/login', {
      ...account,
      email: 'new.face@orlem.example',
    });
    expect(again.user).toMatchObject({
      id: user.id,
      name: 'Kim Lee',
      birthday: '1999-04-07',
      favor_languages: [2],
    });
    expect(await ask('POST /api/users/register', account)).toHaveProperty('error');
    expect(await ask('POST /api/users/login', { ...account, password: '' })).toHaveProperty(
      'error',
    );
  });

  // The token from the provider's page works more than once and leads to the same member both
  // times, instead of making a second one.
  it('comes from a provider only with a token that its page gave', async () => {
    const { token } = await ask('POST /signin/google', { name: 'kim@mail.example' });
    const first = await ask('POST /api/users/login', { id_token: token });
    const second = await ask('POST /api/users/login', { id_token: token });
    expect(second.user.id).toBe(first.user.id);

    // The same member may choose an address and a password, but nobody else's.
    const own = { email: 'kim@orlem.example', password: 'abcd1234' };
    const apply = (account: object) =>
      ask('POST /mobileapi/user/apply', { token: first.user.token, ...account });
    // Sam's address is tried first and refused. The member's own address must still be accepted
    // after that, and must then sign in with the password to the same id.
    expect(await apply({ ...own, email: 'sam@orlem.example' })).toHaveProperty('error');
    await apply(own);
    expect((await ask('POST /api/users/login', own)).user.id).toBe(first.user.id);
    // The second case sends a token that is valid as id_token in the field of another provider. It
    // gets the same code, 2005, as one that was made up.
    for (const credentials of [{ id_token: 'made up' }, { line_access_token: token }]) {
      await expect(ask('POST /api/users/login', credentials)).resolves.toMatchObject({
        error: { code: 2005 },
      });
    }
  });
});

// Three services start one after another with the secrets one, one and two, and their tokens are
// joined into one list. With n members in the seed it holds 3n: the second n must equal the first.
// The whole list must have 2n different ones, so the third start shares none with the others and
// no two members of a start have the same token.
it('knows the members of its seed again after a restart with the same secret, and only then', async () => {
  const tokens: string[] = [];
  for (const secret of ['one', 'one', 'two'].map((text) => Buffer.from(text))) {
    const started = await startBackend({ port: 0, secret });
    tokens.push(...started.world.members.all.map(({ token }) => token));
    await started.close();
  }
  // The number of members comes from the backend of beforeEach, which is filled from the same
  // seed. The slices are right as long as every start makes equally many members.
  const count = world.members.all.length;
  expect(tokens.slice(count, 2 * count)).toEqual(tokens.slice(0, count));
  expect(new Set(tokens).size).toBe(2 * count);
});

describe('a profile', () => {
  // The lengths are one above the limit: 21 for a name, 301 for an intro. An object in place of a
  // name counts as blank. The last two cases put a valid field beside a wrong one, which would
  // show if the service wrote fields as it went through them.
  it.each([
    ['Your name cannot be blank.', { name: { first: 'Sam' } }],
    ['Please use at most 20 characters.', { name: 'x'.repeat(21) }],
    ['Please use at most 300 characters.', { name: 'Sam', intro: 'x'.repeat(301) }],
    ['This request cannot be read.', { intro: 'Hi', birthday: 'yesterday' }],
  ])('is taken whole or not at all: %s', async (reason, fields) => {
    const { id, token } = await signIn('sam');
    // The service changes its member objects in place, so a reference would equal itself whatever
    // happened. The spread makes a plain object, and structuredClone copies the nested values too.
    // It throws on functions, so a member's own fields must not hold any.
    const before = structuredClone({ ...world.members.withId(id) });
    expect(await ask('PUT /api/me', { token, ...fields })).toEqual(refusal(reason));
    expect(world.members.withId(id)).toEqual(before);
  });

  // The goals come from the app's own table. A key added there is tried against the service
  // without a change here, and fails if the service doesn't take it.
  it.each(Object.keys(WantTargetLabel))('says that the member looks for %s', async (goal) => {
    const { id, token } = await signIn('sam');
    await ask('PUT /api/me', { token, target_label: goal });
    expect(world.members.withId(id)).toMatchObject({ target_label: goal });
  });

  // The part after the @ has to be the school's domain, or a subdomain of it, and may go on with a
  // country such as .tw. The domain before the @, a second @, or a longer word that ends in the
  // domain doesn't count. For "military" an ordinary address is enough, and an empty domain is
  // refused.
  it.each([
    ['me@riverside.example.tw', 'riverside.example', true],
    ['me@mail.riverside.example', 'riverside.example', true],
    ['riverside.example@mail.tw', 'riverside.example', false],
    ['a@riverside.example@mail.tw', 'riverside.example', false],
    ['me@notriverside.example', 'riverside.example', false],
    ['me@mail.tw', 'military', true],
    ['me@mail.tw', '', false],
  ])('proves with %s that the member is at the school "%s": %s', async (email, domain, isSo) => {
    const { token } = await signIn('sam');
    const form = { token, school_email: email, school_domain: domain };
    const reply = await ask('POST /api/me/verify_school_email', form);
    expect('error' in reply).toBe(!isSo);
  });
});

describe('cans', () => {
  // The present is sent with a coin of -500 and a price of 0, the message with a price of 0. Sam
  // still pays the listed price of the rose and 5 for the message. Dialling the host in between
  // costs nothing, or the second sum would be lower.
  it('are taken at the price of the service, whatever the device says', async () => {
    const { id, token, coin } = await signIn('sam');
    const rose = presentNamed('rose')?.coin ?? 0;
    const present = { token, name: 'rose', other_user_id: 102, coin: -500, price: 0 };
    expect(await ask('POST /api/professions/give_present', present)).toMatchObject({
      success: true,
      coin: coin - rose,
    });

    const host = world.members.all.find(({ is_angel }) => is_angel);
    const room = await ask(`POST /api/professions/${host?.id}/dial`, { token });
    const message = { token, message: 'hi', price: 0 };
    const sent = await ask(`POST /api/rooms/${room.id}/message`, message);
    expect(sent.coin).toBe(coin - rose - 5);

    // One less than the 5 that a message costs, so the same message as before is now refused.
    Object.assign(world.members.withId(id) ?? {}, { coin: 4 });
    expect(await ask(`POST /api/rooms/${room.id}/message`, message)).toEqual(
      refusal('You have insufficient cans'),
    );
  });

  // The answers are not looked at, because it doesn't matter whether such a request is refused or
  // ignored. What counts is that the balance afterwards equals the one at sign in.
  it('cannot be made by giving away a negative number of them', async () => {
    const { token, coin } = await signIn('sam');
    for (const [route, body] of [
      ['POST /api/me/likes_exchange', { coin: -100 }],
      ['POST /api/monster/attack', { coin: -100 }],
      ['POST /api/professions/give_stream_room_likes', { amount: -5 }],
    ] as const) {
      await ask(route, { token, room_history_id: world.streams.onAir[0]?.id, ...body });
    }
    await expect(ask('POST /mobileapi/user/coin', { token })).resolves.toEqual({ coin });
  });

  // Only the sum is checked: five shares, one of them a repeat and two of unknown kinds, bring 10
  // pearls together.
  it('and pearls come once for each thing that can be shared', async () => {
    const { id, token, pearl } = await signIn('sam');
    for (const share_type of ['mate', 'mate', 'stream_room', 'anything', 'else']) {
      await ask('POST /api/me/share_link_reward', { token, share_type });
    }
    expect(world.members.withId(id)?.pearl).toBe(pearl + 10);
  });

  // The balance starts at 50 and a minute costs 20, so it goes 50, 30, 10 and then can't pay for a
  // third minute. The clock of the world is moved by hand, which lets minutes pass at once and
  // keeps the ticks a second away from the full minute on either side.
  it('pay for a call by the minute, until there are none left', async () => {
    const { id, token } = await signIn('sam');
    const member = world.members.withId(id);
    const host = world.members.all.find(({ angel_price_per_min }) => angel_price_per_min === 20);
    if (!member || !host) throw new Error('Nobody to call');
    member.coin = 50;
    const room = await ask(`POST /api/professions/${host.id}/dial`, { token });
    const { call } = await ask(`POST /api/rooms/${room.id}/room_histories/call`, { token });
    // Three seconds pass before both are in the call. If they counted, the tick at 59 seconds
    // after entering would fall at 62 and already cost a second minute. It still answers 30, so
    // ringing is free.
    world.clock.move(3000);
    for (const one of [host, member]) world.calls.enter(world.calls.of(member, call.id), one);
    const tick = () => ask(`POST /api/room_histories/${call.id}/record_angel`, { token });
    expect(await tick()).toEqual({ coin: 30, stop: false });
    // A device may report twice within the same minute without paying twice.
    expect(await tick()).toEqual({ coin: 30, stop: false });
    world.clock.move(59_000);
    expect(await tick()).toEqual({ coin: 30, stop: false });
    world.clock.move(2000);
    // 61 seconds after both entered, the second minute has begun: 30 - 20 = 10.
    expect(await tick()).toEqual({ coin: 10, stop: false });
    world.clock.move(58_000);
    await tick();
    world.clock.move(2000);
    // 121 seconds after entering, a third minute is due, but 10 is less than 20. The rest stays
    // with the member, and the answer tells the app to stop.
    expect(await tick()).toEqual({ coin: 10, stop: true });
  });
});

describe('rights', () => {
  // Sam fails first, the administrator then succeeds with the same fields, so the refusal lies in
  // who asks. After that Sam tries to make himself an administrator through his profile. That
  // answer isn't checked, only that the route stays closed to him.
  it('keep administration to administrators', async () => {
    const rank = { user_id: 109, rank: 1 };
    const route = 'POST /api/professions/set_hot_streamer_manual_rank';
    const [sam, admin] = await Promise.all([signIn('sam'), signIn('admin')]);
    expect(await ask(route, { ...rank, token: sam.token })).toHaveProperty('error');
    expect(await ask(route, { ...rank, token: admin.token })).toHaveProperty('status');
    await ask('PUT /api/me', { token: sam.token, is_admin: true, coin: 1e6 });
    expect(await ask(route, { ...rank, token: sam.token })).toHaveProperty('error');
  });

  // Each request is about Sam's own seat. His own wish to speak, role 1, leaves 0 speakers; the
  // same from the host makes 1; and with role 2 he may leave the seat himself, which gives 0
  // again. The rounds run one after another because each count builds on the last.
  it('leave it to the host of a live room who speaks there', async () => {
    const [sam, host] = [await signIn('sam'), await signIn('host')];
    const stream = world.streams.open(world.members.withId(host.id) as never, 'Late talk');
    const route = `POST /api/room_histories/${stream.id}/change_agora_role`;
    stream.handsUp.add(world.members.withId(sam.id) as never);
    const seats: number[] = [];
    for (const [{ token }, role] of [
      [sam, 1],
      [host, 1],
      [sam, 2],
    ]) {
      await ask(route, { token, role, user_ids: [sam.id] });
      seats.push(stream.speakers.size);
    }
    expect(seats).toEqual([0, 1, 0]);
  });

  // The guest asks to join, can't approve the request himself, and can't write until the president
  // has approved it. The search also shows that a keyword in small letters finds a name with
  // capitals.
  it('keep a clan to its president, and a conversation to its members', async () => {
    const [guest, leader] = await Promise.all([signIn('premium'), signIn('sam')]);
    const clan = { token: leader.token, name: 'Quiet Corner', description: 'Shh' };
    expect(await ask('POST /api/groups', clan)).toEqual({ success: true });
    const [{ id }] = await ask('POST /api/groups/search', {
      keyword: 'quiet',
      token: guest.token,
    });
    const asked = { group_id: id, user_id: guest.id };
    await ask('POST /api/groups/join', { ...asked, token: guest.token });
    expect(await ask('POST /api/groups/approve', { ...asked, token: guest.token })).toHaveProperty(
      'error',
    );
    const { room } = world.clans.withId(id);
    const message = { group_room_id: room.id, message: 'hi' };
    // A function, so that exactly the same message is sent before and after the approval and
    // nothing else can explain the difference.
    const write = () => ask('POST /api/group_rooms/message', { ...message, token: guest.token });
    expect(await write()).toHaveProperty('error');
    expect(await ask('POST /api/groups/approve', { ...asked, token: leader.token })).toEqual({
      success: true,
    });
    expect(await write()).toEqual({});
  });
});

describe('files', () => {
  // Both ends of a range count: bytes 2 to 4 of 0123456789 are the three characters 234, with
  // status 206 for a part. The whole file keeps the type it was sent with.
  it('come back as they were sent, whole and in pieces', async () => {
    const { token } = await signIn('sam');
    const sound = new Blob(['0123456789'], { type: 'audio/mp4' });
    const voice = await (await post('/api/voices', sound, { token })).json();
    const whole = await fetch(voice.asset.url);
    expect(whole.headers.get('content-type')).toBe('audio/mp4');
    await expect(whole.text()).resolves.toBe('0123456789');
    const piece = await fetch(voice.asset.url, { headers: { range: 'bytes=2-4' } });
    expect([piece.status, await piece.text()]).toEqual([206, '234']);
  });

  // Covers a picture drawn by the service and one that a member sends. The path of the icon is
  // relative, so the tests must run from the root of the project.
  it('are small where lists show them', async () => {
    const { token } = await signIn('sam');
    const drawn = world.files.picture('/pictures/face/101.webp');
    const photo = new Blob([readFileSync('assets/drawn/icon.png')], { type: 'image/png' });
    const sent = await (await post('/api/normal_pictures', photo, { token })).json();
    for (const { thumb, url } of [drawn.asset, sent.asset]) {
      const [small, whole] = await Promise.all(
        [thumb.url, url].map(async (address) => (await (await fetch(address)).blob()).size),
      );
      expect(small).toBeLessThan(8_000);
      // A missing size becomes 0, and no size is below that, so the comparison fails instead of
      // passing by accident.
      expect(small).toBeLessThan(whole ?? 0);
    }
  });

  // A browser would run the script if the service gave the file back as HTML. The upload itself is
  // accepted, and the type changes when it is served. The second file has 21 MiB, over the limit,
  // and is told by status 413.
  it('are never served as a page, and not taken when they are too large', async () => {
    const { token } = await signIn('sam');
    const page = new Blob(['<script>alert(1)</script>'], { type: 'text/html' });
    const picture = await (await post('/api/normal_pictures', page, { token })).json();
    const served = await fetch(picture.asset.url);
    expect(served.headers.get('content-type')).not.toContain('html');
    const huge = new Blob([new Uint8Array(21 * 1024 * 1024)], { type: 'image/jpeg' });
    expect((await post('/api/normal_pictures', huge, { token })).status).toBe(413);
  });
});

// The member's saved choice is orientation 1, and the list asks for 2. Without use_party_filter
// the saved one decides, and with it the request does. The sets must match exactly, so an empty
// list or a mixed one fails too. A missing gender counts as false.
it('finds whom a member looks for as a partner, whatever else a list asks for', async () => {
  const { id, token } = await signIn('sam');
  Object.assign(world.members.withId(id) ?? {}, { orientation: 1, favor_age_min: 25 });
  const found = async (more: string) => {
    const asked = `orientation=2&favor_age_min=17&favor_age_max=24&limit=200${more}`;
    const { data } = await ask(`GET /api/v2/professions/index_paging?token=${token}&${asked}`);
    return new Set(data.map(({ gender }: { gender?: boolean }) => Boolean(gender)));
  };
  expect(await found('')).toEqual(new Set([false]));
  expect(await found('&use_party_filter=true')).toEqual(new Set([true]));
});

// The resident must not share a room with Sam yet, so that the one entry after the like is surely
// his message. Moving the clock by a minute carries out what the resident had planned, and the
// results are there as soon as move returns. The room is the live object, so its entries can be
// read again afterwards.
it('has residents who answer, like back and take requests after a while', async () => {
  const { id, token } = await signIn('sam');
  const me = world.members.withId(id);
  const stranger = [...world.residents].find((one) => me && !world.rooms.between(me, one));
  if (!me || !stranger) throw new Error('Nobody to meet');
  await ask(`POST /api/professions/${stranger.id}/like`, { token, message: 'Hello!' });
  const room = world.rooms.between(me, stranger);
  expect(room?.entries).toHaveLength(1);
  world.clock.move(60_000);
  expect(room?.entries.at(-1)).toMatchObject({ kind: 'message', from: stranger });
  expect(world.relations.has('like', stranger, me)).toBe(true);
  await ask('POST /api/me/friend_requests', { token, receiver_id: stranger.id });
  world.clock.move(60_000);
  expect(world.rooms.areFriends(me, stranger)).toBe(true);
});

// A fault applies to routes that begin with its text, so POST /api/me also meets /api/me/rating,
// and one without a verb meets a GET. With times: 1 the second request gets through to the
// service, which refuses it for want of a token. A cut connection makes fetch reject, until mend
// lifts the fault.
it('breaks the routes that a test names, as often as it says', async () => {
  const reply = { error: { message: 'Busy', code: 2004 } };
  await ask('POST /control/fault', { route: 'POST /api/me', reply, times: 1 });
  await ask('POST /control/fault', { route: '/api/rooms', cut: true });
  expect(await ask('POST /api/me/rating')).toEqual(reply);
  expect(await ask('POST /api/me/rating')).toEqual(refusal('Please sign in again.'));
  await expect(ask('GET /api/rooms')).rejects.toThrow();
  await ask('POST /control/mend');
  await expect(ask('POST /api/rooms/1/read')).resolves.toHaveProperty('error');
});

// First an answer is lost: the app sees a failure, although the message has been stored. Then a
// history is held back while a second message is sent. The late answer must show the state at
// which it was read, with one message, and a new request must show both. The spaces around the
// text have to survive as well.
it('loses or delays an answer after the work is done, and the history then tells what arrived', async () => {
  const { id, token } = await signIn('sam');
  const [me, friend] = [world.members.withId(id), world.members.withId(102)];
  if (!me || !friend) throw new Error('Nobody to write to');
  const room = world.rooms.befriend(me, friend);
  const message = ' Are you there? ';
  const send = () => ask(`POST /api/rooms/${room.id}/message`, { token, message });
  await ask('POST /control/fault', { route: 'POST /api/rooms', lost: true, times: 1 });
  await expect(send()).rejects.toThrow();
  const history = `GET /mobileapi/room/histories?token=${token}&room_id=${room.id}`;
  await ask('POST /control/fault', { route: 'GET /mobileapi/room', late: 300, times: 1 });
  const look = jest.spyOn(world.rooms, 'look');
  const asked = ask(history);
  // Sending too early would put the second message into the delayed history. The spy still calls
  // the real look, so its first call shows that the history has been read. Each request in the
  // loop gives the server, which runs in this same process, time to get there.
  while (look.mock.calls.length === 0) await ask('GET /api/me');
  await send();
  const ownIn = ({ histories }: { histories: { user: { id: number }; message: string }[] }) =>
    histories.filter(({ user }) => user.id === id).map((entry) => entry.message);
  expect(ownIn(await asked).slice(-1)).toEqual([message]);
  expect(ownIn(await ask(history)).slice(-2)).toEqual([message, message]);
  expect(ownIn(await asked)).toHaveLength(ownIn(await ask(history)).length - 1);
});

it('explains on a page why the requested one can’t be opened', async () => {
  const page = await fetch(`${backend.origin}/forum/0`);
  expect(page.headers.get('content-type')).toContain('text/html');
  expect(await page.text()).toContain('<h1>This is no longer there.</h1>');
});

// The two headers disagree on purpose. The cookie decides the language, so the terms contain
// Chinese characters, while the country DE comes from accept-language.
it('speaks as the app does in a browser, and takes the place from the browser itself', async () => {
  const headers = { 'accept-language': 'de-DE,de', cookie: 'language=zh-TW' };
  // Hides the outer ask within this test, because these requests need headers and one of the
  // answers is a page, not JSON.
  const ask = (path: string) => fetch(backend.origin + path, { headers });
  await expect((await ask('/terms/terms')).text()).resolves.toMatch(/[一-鿿]/);
  await expect((await ask('/v1')).json()).resolves.toEqual({ country: 'DE' });
});
