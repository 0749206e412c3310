/** @jest-environment node */

import type { AnyRoute } from '@/api/address';
import { catalogue } from '@/api/catalogue';
import { type Held, Once } from '@/api/route';
import { send } from '@/api/send';
import { defaultSettings } from '@/core/defaultSettings';
import { DAY, MINUTE } from '@/core/time/units';
import { type Backend, startBackend } from '../server';
import { fillEnvelope } from '../world/envelopes';
import type { World } from '../world/World';

jest.mock('@/platform/settings', () => ({ givenSettings: {}, localOrigin: () => '' }));
jest.mock('@/platform/window', () => ({ windowSize: () => ({ width: 390, height: 844 }) }));
jest.mock('@/platform/os', () => ({ isAndroid: true, isIOS: false, os: 'android' }));
jest.mock('@/platform/files', () => ({ documentsPath: '' }));
/** The answer as it has come. */
let mockAnswer = '';
jest.mock('@/platform/http', () => ({
  async request(url: string, init: RequestInit) {
    const response = await fetch(url, init);
    mockAnswer = await response.text();
    return { status: response.status, body: mockAnswer };
  },
  async upload(url: string, { fields }: { fields: Record<string, string> }) {
    const form = new FormData();
    form.append('image', new Blob(['picture'], { type: 'image/jpeg' }) as never);
    for (const [name, value] of Object.entries(fields)) form.append(name, String(value));
    const response = await fetch(url, { method: 'POST', body: form });
    return { status: response.status, body: await response.text() };
  },
}));

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ port: 0, control: true });
});
afterAll(() => backend.close());

/** A member in the middle of everything, and the ids of all that surrounds it. */
function situation(world: World, operation: string) {
  const email = `${operation}@orlem.example`;
  const picture = world.files.picture('/pictures/face/101.webp');
  const profile = { name: operation, gender: true, birthday: '1999-04-07', picture };
  // Hosts under contract are paid in cash.
  const isAmateur = operation === 'withdrawCans';
  const rights = {
    is_admin: true,
    is_angel: !isAmateur,
    vip_badge_level: 11,
    g_level: 10,
    has_season: true,
    has_login_streak: true,
    nickname_changed_count: 1,
    gender_ticket: 1,
    speed_boosts: 1,
  };
  const me = world.accounts.register(email, 'secret', {
    ...profile,
    ...rights,
    coin: 10_000,
    pearl: 10,
  });
  const riches = { coin: 100, likes_count: 5, profile_unlock_price: 30 };
  const privately = (name: string) => ({ token: `${name}-token`, email: `${name}@home.example` });
  const place = { lat: 25.04321, lon: 121.54321 };
  const other = world.members.add({ ...profile, ...riches, ...place, ...privately('other') });
  const stranger = world.members.add({ ...profile, ...place, ...privately('stranger') });
  const newcomer = world.members.add(profile);

  for (const days of [15, 30, 45])
    world.book.write({
      work: 'call',
      to: me,
      catnip: 1000,
      at: world.clock.now() - days * DAY,
    });

  // Writing to a host costs cans.
  const isPaidChat = /^send(TextMessage|GiftInChatroom|AudioMessage)$/.test(operation);
  const room = isPaidChat
    ? world.rooms.create('professional', [me, other], { host: other })
    : world.rooms.befriend(me, other);
  world.rooms.write(room, other, 'message', { message: 'hi' });
  const textRoom = world.rooms.create('random_text', [me, world.members.add(profile)]);
  const call = world.calls.place(/random/i.test(operation) ? textRoom : room, other, me);
  const mate = world.mates.create(me, other, world.clock.now() - 5 * MINUTE);
  world.videos.fetch(me);
  world.videos.seconds = 0;
  world.videos.end(me);
  const author = ['purchaseArticle', 'createComment'].includes(operation) ? other : me;
  const post = world.forum.publish(author, { title: 'A post', picture, price: 30 });
  const comment = world.forum.comment(post, me, { message: 'A comment' });
  const stream = world.streams.open(me, 'A room');
  world.contests.invite(world.streams.open(other, 'Another room'), stream);
  stream.envelopes.push(fillEnvelope('one', other, 100, world.clock.now() - 180_000));
  world.book.write({ work: 'stream', to: other, from: me, catnip: 10 });
  const chest = { startsAt: 0, endsAt: Number.POSITIVE_INFINITY, opened: new Map() };
  // Every live room hears of a monster, and each operation opens two more.
  const monster = /monster/i.test(operation)
    ? Object.assign(world.monsters.send(1), { chest })
    : undefined;
  const clanFields = { name: 'A clan', description: '', picture };
  const founds = operation === 'createClanGroups' || operation === 'requestJoinClan';
  const clan = world.clans.create(founds ? stranger : me, clanFields);
  world.book.write({ work: 'clan', from: clan.president, catnip: 1000 });
  clan.applicants.add(other);
  clan.coin = 1000;
  const request = world.friendRequests.send(stranger, me);
  world.accounts.sendCode('912345678');
  world.links.set('abc', 'pnType=profile');

  /** The ids for a path's braces, by the beginning of the path. */
  const ids: [start: string, id: number | string][] = [
    ['/api/rooms/', room.id],
    ['/api/room_histories/{id}/listen', stream.id],
    ['/api/room_histories/{id}/change', stream.id],
    ['/api/room_histories/', call.id],
    ['/api/random_text_mates/', call.id],
    ['/api/mates/', mate.id],
    ['/api/articles/', post.id],
    ['/api/comments/', comment.id],
    ['/api/groups/', clan.id],
    ['/api/me/rewards/', 1],
    ['/api/me/friend_requests/{kind}', request.id],
    ['/api/me/friend_requests/', request.id],
    ['/api/professions/{share_id}', stream.id],
    ['/rankings/', 'spring'],
    ['', other.id],
  ];

  /** Fields that mean something else here than in most operations. */
  const own: Record<string, object> = {
    streamRoomShareFriends: { id: room.id },
    reportRoom: { id: room.id },
    blockRoom: { id: room.id },
    randomTextRoomHistoriesRead: { id: textRoom.id },
    randomTextRoomHistoriesShow: { id: call.id },
    updateClanBadgeText: { id: clan.id, badge_text: 'BOATS' },
    reportMate: { id: mate.id },
    recordRoomCallTime: { room_history_id: call.id },
    leaveClan: { user_id: me.id },
    changeAngelPrice: { price: 50 },
    fetchGameUrl: { game_id: 1 },
    groupMatchAddFriend: { other_user_id: newcomer.id },
    register: { email: `new.${email}` },
    radioMonsterAttack: { type: 'low_attack', room_id: stream.id },
    sendBulletComment: { bullet_type: 'normal' },
    redeemedCode: { code: 'ORLEM' },
    sendEnrollRequest: { enroll_token: 'PROM27' },
    voteTickets: { vote_topic: 'songs', vote_for: { songs: 1 } },
    createComment: { present_name: 'rose' },
    decideMateWithPrice: { decision: 'yes' },
    accomplishMission: { rule_condition: 'app_login' },
    givePresent: { name: 'rose', room_id: room.id },
    toggleSchoolInfo: { school_domain: 'riverside.example', school_email: 'a@riverside.example' },
    checkShareLinkReward: { share_type: 'mate' },
    fetchShareLinkReward: { share_type: 'mate' },
  };

  const phone = world.accounts.grant('phone', operation);
  const fields = {
    token: me.token,
    user_id: other.id,
    other_user_id: other.id,
    receiver_id: stranger.id,
    blocked_user_id: stranger.id,
    user_ids: [other.id],
    ids: [other.id],
    room_id: room.id,
    mate_id: mate.id,
    group_id: clan.id,
    group_room_id: clan.room.id,
    random_text_room_id: textRoom.id,
    room_history_id: stream.id,
    stream_room_id: stream.id,
    picture_id: picture.id,
    gift_id: 100,
    price: 1000,
    coin: 100,
    cash_count: 1000,
    amount: 1,
    email,
    password: 'secret',
    verify_token: world.passwordSigns.issue(me),
    phone: '912345678',
    otp_code: world.accounts.codes.get('912345678'),
    firebase_id_token: phone,
    id_token: phone,
    school_email: email,
    school_name: 'A school',
    name: operation,
    title: 'A title',
    message: 'A message',
    keyword: operation,
    code: 'abc',
    access_token: world.accounts.grant('facebook', operation),
    path: 'pnType=profile',
    sign: world.signs.issue(me),
    envelope_name: 'one',
    monster_name_id: monster?.id,
    specific_month: world.clock.text().slice(0, 7).replace('-', '/'),
    time_zone: '+08:00',
    ...own[operation],
  };

  const { path } = catalogue[operation as keyof typeof catalogue];
  const id = ids.find(([start]) => path.startsWith(start))?.[1];
  /** Everything of value. */
  const worth = () => ({
    cans: me.coin,
    treasury: clan.coin,
    pearls: me.pearl,
    tickets: me.gender_ticket + me.speed_boosts,
    payments: world.payouts.of(me, 'cash').length,
  });
  return { me, fields, id, worth };
}

it.each(Object.entries(catalogue))('answers %s as the client reads it', async (operation, row) => {
  const { world, origin } = backend;
  const { me, fields, id, worth } = situation(world, operation);
  const held: Held = {
    session: { token: me.token, country_code: 'US' },
    device: { locale: 'en' },
    settings: defaultSettings(origin),
    cloudUUID: 'cloud',
    storedToken: async () => me.token,
  };
  const { upload, reply, once } = row as AnyRoute;
  const route = {
    ...row,
    build: () => (upload ? { picture: 'file', fields } : fields),
    // A failure is to be seen.
    reply: { ...reply, otherwise: undefined, maintained: undefined },
  } as unknown as AnyRoute;

  const before = worth();
  const result = await send(route, [id, ...(once ? [new Once(operation)] : [])], held);
  if (reply.record) expect(Array.isArray(result)).toBe(Boolean(reply.list));
  if (reply.record && !reply.list) expect(result).toBeInstanceOf(Object);
  if (reply.member && !reply.record) expect(result).toBeDefined();
  // No reply holds private data of other members.
  expect(mockAnswer).not.toMatch(/-token|@home\.example|\.\d?4321/);

  // Routes that take cans are marked with `once`, and those take or give something.
  const { cans, treasury } = worth();
  if (cans < before.cans || treasury < before.treasury) expect(row).toHaveProperty('once', true);
  if (once) expect(worth()).not.toEqual(before);
});
