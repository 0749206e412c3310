/** @jest-environment node */

import { pages } from '../pages/pages';
import { signInPages } from '../pages/signInPages';
import { type Backend, startBackend } from '../server';
import { channelRight } from '../voice/channelRights';
import type { Member } from '../world/Member';
import { isListening } from '../world/Streams';
import { findPromDate } from '../world/season';
import type { World } from '../world/World';
import { webmSeconds } from '../world/webmSeconds';
import { media } from './media';

// Requests that no app of ours sends.

let backend: Backend;
/**
 * One server and one world serve the whole file. What a test leaves behind is there for the next
 * ones, which is why several close their streams at the end.
 */
let world: World;
let ann: Member;
let bob: Member;
beforeAll(async () => {
  backend = await startBackend({ port: 0 });
  world = backend.world;
});
// Fresh members for each test, so that balances, blocks and files of an earlier test do not count.
// Both start with 1000 cans, the number that later checks compare with.
beforeEach(() => {
  ann = world.members.add({ name: 'Ann', coin: 1000 });
  bob = world.members.add({ name: 'Bob', coin: 1000 });
});
afterAll(() => backend.close());

/** The service's answer to "VERB /path" of a member, as text. */
async function ask(by: Member, route: string, fields: object = {}): Promise<string> {
  const [method = '', path] = route.split(' ');
  // The fields come after the token, so a test could put another token in its place.
  const sent = { token: by.token, ...fields };
  const isRead = method === 'GET';
  // A GET carries its fields, the token among them, in the address; other methods send them as
  // JSON. The status is not looked at, so tests recognise a refusal by its text.
  const query = isRead ? `?${new URLSearchParams(sent as never)}` : '';
  const body = isRead ? undefined : JSON.stringify(sent);
  return (await fetch(backend.origin + path + query, { method, body })).text();
}

/**
 * Sends a file as a form, with the token as one of its fields. The type is given freely, since the
 * tests want to claim types that no picture or recording has.
 */
async function upload(by: Member, path: string, type: string, content = 'content') {
  const form = new FormData();
  form.append('token', by.token);
  form.append('image', new Blob([content], { type }) as never, 'file');
  const reply = await fetch(backend.origin + path, { method: 'POST', body: form });
  return (await reply.json()) as { id: number; asset: { url: string } };
}

// Each row has the path, the type that is claimed and the type that must be served. A picture of a
// type that is not accepted falls back to image/jpeg and a recording to audio/aac, so text/html
// never comes back.
it.each([
  ['/api/normal_pictures', 'image/png', 'image/png'],
  ['/api/normal_pictures', 'image/png, text/html', 'image/jpeg'],
  ['/api/normal_pictures', 'text/html', 'image/jpeg'],
  ['/api/normal_pictures', 'image/svg+xml', 'image/jpeg'],
  ['/api/voices', 'audio/webm', 'audio/webm'],
  ['/api/voices', 'audio/aac, text/html', 'audio/aac'],
  ['/api/voices', 'multipart/form-data', 'audio/aac'],
])('an upload to %s as "%s" is served as %s, and runs nothing', async (path, sent, served) => {
  const { asset } = await upload(ann, path, sent, '<script>alert(1)</script>');
  const { headers } = await fetch(asset.url);
  // The type alone is not enough: nosniff keeps browsers from guessing another one from the
  // content, and sandbox keeps scripts from running if the file is opened as a page.
  const names = ['content-type', 'x-content-type-options', 'content-security-policy'];
  expect(names.map((name) => headers.get(name))).toEqual([served, 'nosniff', 'sandbox']);
});

it('reads no more of a recording than there is, whatever it says of its length', () => {
  // The whole recording is eleven bytes long and ends with these six. The reader must stop there
  // and answer 0 instead of throwing or reading on.
  const lengthOfTime = [0xe7, 0x0f, 0xff, 0xff, 0xff, 0xff];
  expect(webmSeconds(Buffer.from([0x1a, 0x45, 0xdf, 0xa3, 0x80, ...lengthOfTime]))).toBe(0);
});

it('keeps no more files of a member than there is room for', () => {
  // One file of 120 MiB fits, a second would make 240 and is refused. That Bob can then store the
  // same file shows that the room is counted for each member.
  const file = { type: 'image/png', bytes: Buffer.alloc(120 * 1024 * 1024) };
  world.files.addPicture(ann, file);
  expect(() => world.files.addPicture(ann, file)).toThrow('no more room');
  world.files.addPicture(bob, file);
});

it('lets nobody guess a file, neither by its address nor by its number', async () => {
  // The files are Bob's; Ann then tries to reach them, first by number and then by putting them
  // into things of her own.
  const picture = await upload(bob, '/api/normal_pictures', 'image/jpeg');
  const voice = await upload(bob, '/api/voices', 'audio/aac');
  for (const { id, asset } of [picture, voice]) {
    // An address ends in 36 hexadecimal signs, which cannot be counted up as the id can.
    expect(asset.url).toMatch(/\/files\/[\da-f-]{36}$/);
    expect(await ask(ann, `GET /files/${id}`)).toContain('error');
  }
  const room = world.rooms.befriend(ann, bob);
  // Bob's numbers under the keys by which the requests take a picture or a recording.
  const own = { picture_id: picture.id, profile_picture_id: picture.id, voice_id: voice.id };
  // The last request reads the conversation back, in case the message was stored although its own
  // answer showed nothing.
  const answers = [
    await ask(ann, 'PUT /api/me', { ...own, picture_array: [picture.id] }),
    await ask(ann, `POST /api/rooms/${room.id}/picture`, own),
    await ask(ann, 'POST /api/articles', { title: 'Mine', ...own }),
    await ask(ann, 'GET /mobileapi/room/histories', { room_id: room.id }),
  ];
  expect(answers.filter((answer) => answer.includes('/files/'))).toEqual([]);
  // The same fields work for Bob. Without this the test would also pass if the keys were wrong and
  // nobody could use them.
  expect(await ask(bob, 'PUT /api/me', own)).toContain(picture.asset.url);
});

describe('locked pictures', () => {
  // This picture is the second of the two, behind the lock; the dog before it stays open to
  // everybody.
  const path = '/pictures/scene/cat.webp';
  beforeEach(() => {
    const profile_pictures = [
      world.files.picture('/pictures/scene/dog.webp'),
      world.files.picture(path),
    ];
    // The lock counts from 1: a start at 2 leaves the first picture free and hides the second.
    Object.assign(bob, { profile_pictures, is_pic_locked: true, pic_lock_start_at: 2 });
  });

  // Each row names the viewer, says whether the locked picture is shown, and prepares Ann for it.
  // Only the payment is a request; the others change her directly.
  it.each<[string, boolean, (viewer: Member) => unknown]>([
    ['a stranger', false, () => undefined],
    ['who pays for them', true, (viewer) => ask(viewer, `POST /api/professions/${bob.id}/unlock`)],
    [
      'who has the membership',
      true,
      ({ membership }) => Object.assign(membership, { is_star_premium: true }),
    ],
    ['an administrator', true, (viewer) => Object.assign(viewer, { is_admin: true })],
  ])('are shown to %s: %s', async (_, isSo, prepare) => {
    await prepare(ann);
    const profile = await ask(ann, `GET /api/professions/${bob.id}`);
    // The open picture is checked too, so that a profile that failed to load does not pass as one
    // that hides the cat.
    expect([profile.includes('dog.webp'), profile.includes(path)]).toEqual([true, isSo]);
  });

  it('are shown to their owner, and in no list that is open to all', async () => {
    const stream = world.streams.open(bob, 'A room');
    expect(await ask(bob, `GET /api/professions/${bob.id}`)).toContain(path);
    // Bob asks here himself. Even to its owner the list must not show the picture, since its
    // content is the same for everybody.
    expect(await ask(bob, 'GET /HourlyRanking')).not.toContain(path);
    world.streams.end(stream);
  });
});

it('tells from everywhere the same distance to neighbours, so that nobody finds the house', async () => {
  const home = { lat: 48.2082, lon: 16.3738 };
  Object.assign(bob, home);
  // A thousandth of a degree each way puts the neighbour some 130 metres from Bob.
  const neighbour = world.members.add({
    name: 'Cat',
    lat: home.lat + 0.001,
    lon: home.lon + 0.001,
  });
  // Eight directions, 45 degrees apart: 0, 45, 90 and so on to 315.
  const around = Array.from({ length: 8 }, (_, i) => (i * Math.PI) / 4);
  for (const angle of around) {
    // A tenth of a degree is about 11 kilometres to the north and, at this latitude, about 7 to
    // the east. Ann goes around the house on this oval.
    const place = { lat: home.lat + 0.1 * Math.cos(angle), lon: home.lon + 0.1 * Math.sin(angle) };
    await ask(ann, 'PUT /api/me/location', place);
    // Takes the distance from the profile as Ann gets it at the place where she has just been put.
    const told = async ({ id }: Member) =>
      JSON.parse(await ask(ann, `GET /api/professions/${id}`)).distance;
    // If the two distances differed from even one side, somebody could walk around and narrow down
    // the house. Equal ones tell no more than the neighbourhood.
    expect(await told(neighbour)).toBe(await told(bob));
  }
});

it('tells nobody when somebody was born, only the day of it while they are on air', async () => {
  bob.birthday = '1999-04-07';
  const told = async (by: Member) =>
    JSON.parse(await ask(by, `GET /api/professions/${bob.id}`)).birthday;
  // JSON leaves out what is undefined, so Ann's profile of Bob has no birthday at all, while Bob
  // sees his own in full.
  expect([await told(ann), await told(bob)]).toEqual([undefined, '1999-04-07']);
  const stream = world.streams.open(bob, 'A room');
  // On air the day is shown with 0000 for the year, so the age stays hidden.
  expect([await told(ann), await told(bob)]).toEqual(['0000-04-07', '1999-04-07']);
  world.streams.end(stream);
});

it('tells hosts alone what the members whom they may call can pay', async () => {
  const route = 'GET /api/professions/angels_target_online';
  // With its quotes the word matches the field coin and not a longer name that ends in it.
  expect(await ask(ann, route)).not.toContain('"coin"');
  // Nothing but this changes between the two requests, so the field depends on the reader being a
  // host.
  ann.is_angel = true;
  expect(await ask(ann, route)).toContain('"coin"');
});

it('tells blocked members neither where the other one is nor since when', async () => {
  const host = world.members.add({ name: 'Hal' });
  const stream = world.streams.open(host, 'A room');
  world.streams.join(stream, bob);
  const room = world.rooms.befriend(ann, bob);
  // Four ways to learn about Bob: his last activity, the room that he listens to, the conversation
  // and the list of muted members. One occurrence of last_active splits the conversation into two
  // parts, so more than two parts means that it stands there at least twice.
  const asked = async () => [
    JSON.parse(await ask(ann, 'GET /v1/last_active', { ids: bob.id }))[bob.id] !== undefined,
    JSON.parse(
      await ask(ann, 'POST /api/room_histories/1/listen_histories/current_listen', {
        user_id: bob.id,
      }),
    ).host_user_id === host.id,
    (await ask(ann, 'GET /mobileapi/room/histories', { room_id: room.id })).split('last_active')
      .length > 2,
    (await ask(ann, 'GET /api/me/mute_users', { user_ids: bob.id })).includes('last_active'),
  ];
  // Before the block each way must work; otherwise the four false values below would prove
  // nothing.
  expect(await asked()).toEqual([true, true, true, true]);
  // Bob blocks and Ann asks, so the block must hold for the one who did not set it.
  world.relations.set('block', bob, ann);
  expect(await asked()).toEqual([false, false, false, false]);
});

describe('two members, one of whom has blocked the other', () => {
  /** All that brings one to the other. */
  const requests = (by: Member, other: Member): [route: string, fields?: object][] => {
    // The room and the mate are made here, so this has to run before the block, and the other
    // member must already be on air. Otherwise there would be no ids to ask with, and the requests
    // would fail for another reason.
    const { mates, rooms, streams } = world;
    const [room, mate, stream] = [
      rooms.befriend(by, other),
      mates.create(by, other),
      streams.of(other),
    ];
    const inRoom = { room_history_id: stream?.id, other_user_id: other.id };
    const gift = { name: 'rose', other_user_id: other.id };
    // A third member, who has no quarrel with either, for the gift that goes through the
    // conversation of the two.
    const cat = world.members.add({ name: 'Cat' }).id;
    // The fields are filled in as a real request would have them, since the test wants the refusal
    // for the block and not one for bad input.
    return [
      [`POST /api/professions/${other.id}/like`],
      [`POST /api/professions/${other.id}/dial`],
      [`POST /api/professions/${other.id}/dial_free`],
      [`POST /api/professions/${other.id}/unlock`],
      ['POST /api/me/friend_requests', { receiver_id: other.id }],
      ['POST /api/me/followed_users/', { other_user_id: other.id }],
      ['POST /api/group_mates/1/add_friend', { other_user_id: other.id }],
      [`POST /api/rooms/${room.id}/message`, { message: 'Hi' }],
      [`POST /api/rooms/${room.id}/room_histories/call`],
      [`POST /api/rooms/${room.id}/decide`, { decision: true }],
      ['POST /api/rooms/share_stream_room', { id: room.id, stream_room_id: stream?.id }],
      [`POST /api/mates/${mate.id}/decide`, { decision: 'yes', price: 50 }],
      ['POST /api/professions/give_present', gift],
      ['POST /api/professions/give_present', { ...gift, room_id: room.id }],
      // For somebody else, into this conversation.
      ['POST /api/professions/give_present', { ...gift, other_user_id: cat, room_id: room.id }],
      ['POST /api/professions/give_present', { ...gift, ...inRoom }],
      ['POST /api/professions/give_stream_room_likes', { ...inRoom, is_free_like: true }],
      ['POST /api/professions/send_red_envelope', { ...inRoom, coin: 100 }],
      ['POST /api/professions/bullet_comment', { ...inRoom, bullet_type: 'normal' }],
      [`POST /api/room_histories/${stream?.id}/listen_histories/join`],
      ['POST /api/monster/attack', { room_id: stream?.id, type: 'low_attack' }],
      ['POST /api/knight/bid', { user_id: other.id, price: 100 }],
      ['POST /api/stream_room_pk/invite', { user_id: other.id }],
      ['POST /api/stream_room_pk/response_invite', { user_id: other.id }],
      ['POST /api/groups/approve', { group_id: world.clans.of(by)?.id, user_id: other.id }],
    ];
  };

  it('are not brought together again, by neither of them', async () => {
    // Both need a stream and a clan, because the requests about them take the ids from there.
    for (const member of [ann, bob]) {
      world.streams.open(member, 'A room');
      world.clans.create(member, { name: 'Owls', description: '' });
    }
    // Built for both directions before the block: 25 requests by Ann, then 25 by Bob.
    const asked = [...requests(ann, bob), ...requests(bob, ann)];
    world.relations.set('block', ann, bob);
    // The place in the list tells who asks: numbers 0 to 24 are Ann's, 25 to 49 Bob's.
    const answers = await Promise.all(
      asked.map(([route, fields], i) => ask(i < asked.length / 2 ? ann : bob, route, fields)),
    );
    // Keeps the requests that got past the refusal, so that a failing test names their routes.
    const done = asked.filter((_, i) => !answers[i]?.includes('cannot be reached'));
    expect(done).toEqual([]);
    // A refused gift, bid or call must not have cost anything either.
    expect([ann.coin, bob.coin]).toEqual([1000, 1000]);
  });

  it('have no part any more in what they had begun, nor a place in the lists that the other reads', async () => {
    const { book, calls, clans, contests, events, knights, mates, relations, rooms, streams } =
      world;
    const cat = world.members.add({ name: 'Cat' });
    // Both are on air, as a contest needs two rooms. Bob also listens in Ann's.
    const [room, rival] = [streams.open(ann, 'A room'), streams.open(bob, 'Another')];
    streams.join(room, bob);
    const contest = contests.begin(room, rival);
    // Bob calls and Ann answers, so the block finds a call that is going on.
    const call = calls.place(rooms.befriend(ann, bob), bob, ann);
    calls.answer(call, ann);
    knights.bid(ann, bob, 100);
    // Bob's gift goes to Cat and is large, so that he has a place among her supporters and in the
    // ranking of all givers.
    book.write({ work: 'stream', to: cat, from: bob, catnip: 10_000 });
    const clan = clans.create(ann, { name: 'Cats', description: '' });
    clans.apply(clan, bob);
    const { roomname } = mates.create(ann, bob);
    // The listener is added after the call was answered, so it hears nothing but what the block
    // sets off.
    const told: unknown[] = [];
    events.on('call', ({ to, step }) => told.push([to.name, step]));
    // Asks for six lists and tells for each whether Bob is in it. The comma after the id keeps
    // member 12 from matching 123, and the limit of 500 keeps Bob from falling behind the first
    // page.
    const lists = async (by: Member) =>
      Promise.all(
        [
          ask(by, `GET /api/professions/${ann.id}/donators_ranking`),
          ask(by, `GET /api/professions/${cat.id}/donators_ranking`),
          ask(by, 'GET /api/professions/global_donators_ranking', { limit: 500 }),
          ask(by, 'GET /api/stream_room_pk/invite_list', { limit: 500 }),
          ask(by, 'GET /api/professions/online_lists', { room_history_id: room.id }),
          ask(by, 'GET /api/groups/apply_lists', { group_id: clan.id }),
        ].map(async (answer) => (await answer).includes(`"id":${bob.id},`)),
      );
    // Bob is in each list at first, so his absence afterwards is the work of the block.
    expect(await lists(ann)).toEqual([true, true, true, true, true, true]);
    relations.set('block', ann, bob);
    expect(await lists(ann)).toEqual([false, false, false, false, false, false]);
    // Both ends of the call are told, each once.
    expect(told).toEqual([
      ['Bob', 'hangup'],
      ['Ann', 'hangup'],
    ]);
    // The block ends the call, the contest between their rooms, and the place that Bob had bought
    // with his bid.
    expect([call.ending, contest.isOver, knights.current(ann)]).toEqual([
      'hangup',
      true,
      undefined,
    ]);
    // He is out of Ann's audience, and he has lost the right to the voice channel of their talk as
    // mates.
    expect([isListening(room, bob), channelRight(world, bob, roomname)]).toEqual([
      false,
      undefined,
    ]);
    // Others still see what he has given.
    expect((await lists(cat)).slice(0, 2)).toEqual([false, true]);
  });
});

it('is closed to whoever is banned, but for the way to the screen that tells them', async () => {
  const room = world.rooms.befriend(ann, bob);
  const stream = world.streams.open(ann, 'A room');
  world.streams.join(stream, bob);
  // Set straight on the member after he has joined the stream, so the ban has to work on somebody
  // who is already inside.
  bob.banned_config = { is_soft_ban: true };
  // Looks for the code of the refusal, not for its words.
  const isClosed = async (route: string, fields?: object) =>
    (await ask(bob, route, fields)).includes('"code":2004');
  // Even deleting the account is closed. Logging in and reading one's own data stay open, as the
  // app needs them to show the ban.
  expect([
    await isClosed(`GET /api/professions/${ann.id}`),
    await isClosed(`POST /api/rooms/${room.id}/message`, { message: 'Hi' }),
    await isClosed('POST /api/me/delete_account'),
    await isClosed('POST /api/users/login'),
    await isClosed('GET /api/me'),
  ]).toEqual([true, true, true, false, false]);
  // Being in the audience is no longer enough for the voice channel.
  expect(channelRight(world, bob, stream.roomname)).toBeUndefined();
  world.streams.end(stream);
});

it('keeps the address of a school to its member', async () => {
  // The domain gives the school's name, which others may read; the address before it would tell
  // who Bob is.
  const school = { school_domain: 'riverside.example', school_email: 'bob@riverside.example' };
  await ask(bob, 'POST /api/me/verify_school_email', school);
  const profile = await ask(ann, `GET /api/professions/${bob.id}`);
  // The name must be there, so that the missing address does not just mean that nothing was saved.
  expect([profile.includes('Riverside'), profile.includes('bob@')]).toEqual([true, false]);
});

it('pays for a video once, and only if it was watched', async () => {
  // Each claim gets a new sign, so a refusal is due to the video and not to a used sign.
  const sign = async () =>
    JSON.parse(await ask(ann, 'POST /api/advertisement_redeem/get_sign')).sign as string;
  // Tries three rewards with what was watched, one after the other: the first two pay cans, the
  // third pays pearls.
  const claim = async () => {
    await ask(ann, 'POST /api/me/rewards/1/finish');
    await ask(ann, 'POST /api/me/reward', { type: 'ad' });
    await ask(ann, 'POST /api/advertisement_redeem/redeem', { sign: await sign() });
    return [ann.coin, ann.pearl];
  };
  // The report that a video was seen to its end, which can be sent without watching.
  const watched = () => ask(ann, 'POST /ads/watched', { user_id: ann.id });
  expect(await claim()).toEqual([1000, 0]);
  await ask(ann, 'GET /ads/video', { user_id: ann.id });
  // The video was asked for a moment ago, so it cannot have been seen yet, and these reports must
  // count for nothing.
  await Promise.all([watched(), watched()]);
  expect(await claim()).toEqual([1000, 0]);
  // Five seconds later the reports are believed, but the two that come together count as one
  // video.
  world.clock.move(5_000);
  await Promise.all([watched(), watched()]);
  // One video pays for one of the three claims: 1000 cans become 1005, and the pearls stay at 0.
  expect(await claim()).toEqual([1005, 0]);
  // A second round finds the payment used up and changes nothing.
  expect(await claim()).toEqual([1005, 0]);
});

it('counts only visits that took place, and only talks that were long', async () => {
  ann.joined_at = world.clock.now();
  // The talk as mates begins now; how long it has lasted decides about the ticket.
  world.mates.create(ann, bob);
  const visit = { rule_condition: 'stream_room_login' };
  // Asks for a ticket first and for the mission after it, and returns what came of both.
  const claim = async () => {
    await ask(ann, 'POST /api/me/add_gender_ticket');
    const { is_success } = JSON.parse(
      await ask(ann, 'POST /api/mission/base/accomplish_mission', visit),
    );
    return [is_success, ann.gender_ticket];
  };
  // No stream was visited and the talk has only begun, so the mission fails and the tickets stay
  // at 3.
  expect(await claim()).toEqual([false, 3]);
  const { id } = world.streams.open(bob, 'A room');
  await ask(ann, `POST /api/room_histories/${id}/listen_histories/join`);
  // The visit now counts, while the talk is still too short for a ticket.
  expect(await claim()).toEqual([true, 3]);
  world.clock.move(200_000);
  // After 200 seconds the talk gives the fourth ticket. The mission was fulfilled by the claim
  // before and does not count twice.
  expect(await claim()).toEqual([false, 4]);
});

it('counts one free like at a time, and whole pearls', async () => {
  const stream = world.streams.open(bob, 'A room');
  // Without an argument it gives a free like; with an amount it gives likes that are paid in
  // pearls.
  const give = (like: object = { is_free_like: true }) =>
    ask(ann, 'POST /api/professions/give_stream_room_likes', {
      ...like,
      room_history_id: stream.id,
    });
  const liked = () => world.book.all.of(ann).liked;
  // Sent together, so that none of the three waits for another; still just one may count.
  await Promise.all([give(), give(), give()]);
  expect(liked()).toBe(1);
  // Five seconds later the next free like is due.
  world.clock.move(5_000);
  await give();
  expect(liked()).toBe(2);
  ann.pearl = 5;
  // An amount of 1.5 is taken as 1: the pearls go from 5 to 4 and the likes from 2 to 3, so
  // nothing is left in fractions.
  await give({ amount: 1.5 });
  expect([ann.pearl, liked()]).toEqual([4, 3]);
});

it('lets nobody give themselves what is paid out to hosts', async () => {
  const post = world.forum.publish(ann, { title: 'Mine' });
  // The gift stands under both keys, so the same fields serve the present and the comment.
  const present = { name: 'cake', present_name: 'cake', other_user_id: ann.id };
  expect(await ask(ann, 'POST /api/professions/give_present', present)).toContain('error');
  expect(await ask(ann, `POST /api/articles/${post.id}/comments`, present)).toContain('error');
  // Neither the cans nor the catnip may have moved, whatever the answers say.
  expect([ann.coin, world.book.catnipOf(ann)]).toEqual([1000, 0]);
});

it('lets nobody but the host speak for them, not even an administrator', async () => {
  const stream = world.streams.open(bob, 'A room');
  // Makes Ann an administrator, which opens locked pictures but must not open this.
  ann.is_admin = true;
  const room = { room_history_id: stream.id };
  const rejoin = (by: Member) => ask(by, 'POST /api/professions/rejoin_last_stream', room);
  // The token is what lets its holder act as Bob, so it may stand in no answer but his own.
  expect(await rejoin(ann)).not.toContain(bob.token);
  expect(await rejoin(bob)).toContain(bob.token);
  world.streams.end(stream);
});

it('finds nobody for the prom whom the member has blocked, or who has not asked for it', () => {
  // The guest has asked for the prom, so a missing date could not be blamed on that.
  const guest = world.members.add({ name: 'Gus', gender: true, prom_enroll: true });
  // The comparison with false passes over residents who have not given a gender. Checking that one
  // was found keeps the test from passing in an empty world.
  const [first] = [...world.residents].filter(({ gender }) => gender === false);
  if (!first) throw new Error('The world is empty');
  world.relations.set('block', guest, first);
  const date = world.members.withId(findPromDate(world, guest).mate_id);
  expect(date).not.toBe(first);
  // The date has to be a resident. Ann, Bob and the other members whom tests have added never
  // asked for the prom.
  expect(world.residents).toContain(date);
});

it('has nothing under the names that every object knows, nor words in languages that nobody does', async () => {
  // The routes are read from the tables themselves, so a new page with a placeholder is tested
  // without a change here.
  const routes = Object.keys({ ...media, ...pages, ...signInPages });
  const failed: string[] = [];
  for (const route of routes.filter((one) => /^GET.*\{/.test(one)))
    for (const name of ['constructor', '__proto__', 'medal-constructor']) {
      // Cuts off "GET " and puts the same name into each placeholder of the path.
      const path = route.slice(4).replace(/\{\w+\}/g, name);
      if ((await fetch(backend.origin + path)).status !== 200) failed.push(path);
    }
  // A language tag that is not well formed makes the Intl functions throw, so it must be dealt
  // with before it gets there.
  const language = '/place_names?lat=48.2&lon=16.4&language=xx-invalid-%00';
  if ((await fetch(backend.origin + language)).status !== 200) failed.push(language);
  expect(failed).toEqual([]);
});

/** As the app counts: a script's signs may take two places each. */
const longest = (length: number) => '🐱'.repeat(length / 2);

// Each row has fields that just fit and fields that are just too much. The cat takes two places,
// so a limit of 300 is tried with 150 cats and then with 151. Other rows try long lists, blanks
// and big receipts.
it.each<[route: string, fits: object, isTooMuch: object]>([
  ['PUT /api/me', { intro: longest(300) }, { intro: longest(302) }],
  ['PUT /api/me', { interest_texts: [longest(300)] }, { interest_texts: [longest(302)] }],
  ['PUT /api/me', { interests: [{ title: 'Tea' }] }, { interests: [{ title: longest(302) }] }],
  ['PUT /api/me', { picture_array: [1, 2, 3] }, { picture_array: Array(60_000).fill(1) }],
  ['POST /api/professions/OTHER/like', { message: longest(20_000) }, { message: longest(20_002) }],
  ['POST /api/rooms/ROOM/message', { message: longest(20_000) }, { message: ' '.repeat(1e6) }],
  ['POST /api/articles', { title: longest(2_000) }, { title: longest(2_002) }],
  [
    'POST /api/articles',
    { title: 'Hi', tag_names: ['a'] },
    { title: 'Hi', tag_names: [longest(302)] },
  ],
  ['POST /api/professions/change_category', { category: 'music' }, { category: longest(52) }],
  [
    'POST /mobileapi/receipt/ios',
    { receipt_data: 'a'.repeat(1.5 * 1024 ** 2) },
    { receipt_data: 'a'.repeat(2 * 1024 ** 2) },
  ],
])('takes by %s what the app can send, and no more', async (route, fits, isTooMuch) => {
  // Bob and the room do not exist yet when the table is read, so their ids are put in here.
  const path = route
    .replace('OTHER', `${bob.id}`)
    .replace('ROOM', `${world.rooms.create('normal', [ann, bob]).id}`);
  // Only an answer with an error counts as too much. The receipt of letters is not valid either,
  // but that is said in a message without an error.
  expect(await ask(ann, path, fits)).not.toContain('"error"');
  expect(await ask(ann, path, isTooMuch)).toContain('"error"');
});

it('shows a link whose description is no text without one', async () => {
  // An object whose toString is a number throws when it is turned into text. The link must survive
  // this and lose just its description.
  const links = [{ link: 'example.org', description: { toString: 1 } }];
  const post = JSON.parse(await ask(ann, 'POST /api/articles', { title: 'Look', links }));
  expect(post.article_links).toEqual([{ link: 'example.org' }]);
});

it('lets nobody wait for all that somebody else has asked for', async () => {
  // Counts Ann's answers as they arrive, so that it can be read in the middle of the work.
  let answered = 0;
  const list = () => ask(ann, 'GET /api/v2/professions/index_paging').then(() => (answered += 1));
  // All 200 requests are on their way before the first answer is awaited.
  const lists = Array.from({ length: 200 }, list);
  // Once one list is answered, the server is busy with the rest, and Bob's request comes after
  // them.
  await lists[0];
  await ask(bob, 'GET /api/me');
  // If requests were served strictly in their order, Bob would have waited for nearly all 200.
  // Fewer than 100 shows that he was let in between.
  expect(answered).toBeLessThan(100);
  await Promise.all(lists);
});

it('refuses members who write faster than any app, but not the answer to what was done', async () => {
  // The place is sent as the idempotency key, so each message has a key of its own and can be
  // repeated on purpose.
  const write = async (place: number) => {
    const headers = { 'idempotency-key': `${place}` };
    const body = JSON.stringify({ token: ann.token, message: 'Hi' });
    const route = `${backend.origin}/api/rooms/${room.id}/message`;
    return (await fetch(route, { method: 'POST', headers, body })).text();
  };
  // The write function above uses this room, but it is not called before the room exists.
  const room = world.rooms.befriend(ann, bob);
  const answers = await Promise.all(Array.from({ length: 300 }, (_, place) => write(place)));
  const refused = answers.filter((answer) => answer.includes('You are too fast'));
  // Of 300 messages at once at least 51 must be refused and at least 100 written. The exact number
  // is left open, as it depends on how fast the test runs.
  expect(refused.length).toBeGreaterThan(50);
  // Each message that was not refused stands in the room once, and no refused one slipped in.
  expect(room.entries).toHaveLength(300 - refused.length);
  expect(room.entries.length).toBeGreaterThanOrEqual(100);
  // Message 0 again, with its old key. Although Ann is over the limit, she gets the answer to what
  // was done and not a refusal.
  expect(await write(0)).toBe('{}');
});

it('lets nobody learn who a stranger is before both want to know', async () => {
  const { rooms, files } = world;
  // The address of this picture holds Bob's id, so showing it as it is would give him away.
  const face = files.picture(`/pictures/face/${bob.id}.webp`);
  Object.assign(bob, {
    intro: 'I am Bob',
    profile_picture: face,
    picture: face,
    lat: 25,
    lon: 121,
  });
  // A tenth of a degree of latitude is about 11 kilometres, the distance that is expected below.
  Object.assign(ann, { lat: 25.1, lon: 121 });
  // Without an end, so the chat cannot run out during the test.
  const room = rooms.create('random_text', [ann, bob], { endsAt: Number.POSITIVE_INFINITY });
  rooms.write(room, bob, 'message', { message: 'Guess who' });
  const chat = async (path: string, key: string) =>
    JSON.parse(await ask(ann, `GET ${path}`, { [key]: room.id }));
  const own = () => chat('/api/random_text_mates/histories', 'random_text_room_id');

  // The stranger appears under the negative number of the room: in room 7 the sender is -7. That
  // tells the two sides apart without naming a member.
  const sender = { id: -room.id, name: '＊＊＊' };
  // The general route for conversations must hide as much as the chat's own, since it can be asked
  // for the same room.
  for (const { other, histories } of [
    await own(),
    await chat('/mobileapi/room/histories', 'room_id'),
  ]) {
    const clear_picture = { thumb: { url: expect.stringMatching(/\/blurred\/[\da-f]{64}$/) } };
    // toEqual allows no further fields, so an intro or a name that got into the answer would fail
    // here.
    expect(other).toEqual({ ...sender, distance: 11, clear_picture });
    expect(histories).toEqual([expect.objectContaining({ user_id: sender.id, user: sender })]);
    // The blurred picture is fetched as well, to see that its address leads to a real picture.
    const picture = await fetch(other.clear_picture.thumb.url);
    expect(picture.headers.get('content-type')).toBe('image/webp');
  }
  const call = { random_text_room_id: room.id };
  // While the two are strangers a call is refused.
  expect(await ask(ann, 'POST /api/random_text_mates/call', call)).toContain('error');

  // Both have to agree; after that the same request gives Bob's real id and name.
  for (const member of [ann, bob]) rooms.decide(room, member, true);
  expect(await own()).toMatchObject({ other: { id: bob.id, name: 'Bob' } });
});
