/** @jest-environment node */

import { ClientRole } from '@/platform/calling/types';
import { partnerAmong } from './realtime/match/partners';
import { type Backend, startBackend } from './server';
import type { Guest } from './voice/Guest';
import { Relay } from './voice/Relay';
import { fillEnvelope } from './world/envelopes';
import type { Member } from './world/Member';

// Who appears to whom: one table of all that keeps somebody off, and of the places where members see each other.
// A new place is a row of `places`: how Bob gets there, how Ann's device looks, and in which states she still sees him.

let backend: Backend;
// One service and one world serve all the tests, which is why every scene brings its own members.
// Port 0 lets the system pick a free port; requests go to the origin that the backend reports.
beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
// A server left listening could keep the test process from ending.
afterAll(() => backend.close());

interface Scene {
  readonly world: Backend['world'];
  readonly ann: Member;
  readonly bob: Member;
  /** Knows both. */
  readonly cat: Member;
  /** The service's answer to "VERB /path" of a member. */
  readonly ask: (by: Member, route: string, fields?: object) => Promise<unknown>;
}

/** What lies between the two. */
const states = {
  // The measure for the others: what Ann sees when nothing stands between them.
  nothing: () => {},
  // The one who blocks comes first, the one who is blocked second; the next state is the same call
  // turned round.
  blocked: ({ world, ann, bob }) => world.relations.set('block', ann, bob),
  'has blocked': ({ world, ann, bob }) => world.relations.set('block', bob, ann),
  // A report is made on a match, so one is created first for its id. This state therefore also
  // means that the two have been matched.
  reported: ({ world, ask, ann, bob }) => {
    const { id } = world.mates.create(ann, bob);
    return ask(ann, `POST /api/mates/${id}/report`, { reason_code: 'scammer' });
  },
  // Goes through the service like a real request, so it has to be awaited before Ann looks.
  deleted: ({ ask, bob }) => ask(bob, 'POST /api/me/delete_account'),
  incognito: ({ bob }) => Object.assign(bob, { hide_join_message: true }),
  banned: ({ bob }) => Object.assign(bob, { banned_config: { is_soft_ban: true } }),
} satisfies Record<string, (scene: Scene) => unknown>;
type State = keyof typeof states;

/** Brings Bob there, and answers what Ann's device does to see who is there. */
type Place = (scene: Scene) => () => unknown;

/** A place that Ann's device loads by one request. */
const loaded =
  (route: string, enter: (scene: Scene) => unknown = () => {}): Place =>
  (scene) => {
    // What the entry answers becomes fields of the request, but for its id, which fills in ID in
    // the path. Object() makes an empty object of undefined. Entries that have nothing to send
    // drop their result with void or a block body, lest a created record be sent along. The answer
    // is not awaited, so an entry must do its work at once.
    const { id, ...fields } = Object(enter(scene));
    // Sent only when this inner function is called, after the state has begun.
    return () => scene.ask(scene.ann, route.replace('ID', id), { limit: 100, ...fields });
  };

const post = ({ world, bob }: Scene) => world.forum.publish(bob, { title: `${bob.name} writes` });
/**
 * Has no trace of Bob in it, so in the notices he can be found only through his comment.
 */
const postOfAnn = ({ world, ann }: Scene) => world.forum.publish(ann, { title: 'Hello' });

/** Cat's live room, with both. Its lines and seats are the same for everybody: the app shows them without Bob. */
function roomOfCat({ world, ann, bob, cat }: Scene) {
  // Opened anew for each scene, so nobody from an earlier one is in it.
  const stream = world.streams.open(cat, 'A room');
  for (const listener of [ann, bob]) world.streams.join(stream, listener);
  return stream;
}

/** A microphone that says its member's name, and what the device hears of others. */
function deviceOf(member: Member) {
  // Starts with nothing heard, so a device to which no voices are ever passed counts as not
  // hearing Bob.
  const device = {
    member,
    microphone: member.name,
    heard: [] as unknown,
    // Each call replaces the last, so what is read later is the newest state and not all that was
    // ever heard.
    hear(voices: unknown) {
      device.heard = voices;
    },
    see() {},
    borrow() {},
    tell() {},
  };
  return device as unknown as Guest & typeof device;
}

/** Whoever has blocked Ann, or is gone, is offered to her nowhere. */
const usual: readonly State[] = ['nothing', 'reported', 'incognito'];
/** Where they are together already, without being led to each other, she sees him all the same. */
const beside: readonly State[] = ['nothing', 'has blocked', 'reported', 'incognito', 'banned'];

/** Cat leads a clan in which Bob says something. */
function clanOf({ world, ann, bob, cat }: Scene) {
  // Cat's id keeps the names of clans apart in the shared world.
  const clan = world.clans.create(cat, { name: `Owls ${cat.id}`, description: '' });
  for (const member of [ann, bob]) world.clans.join(clan, member);
  world.rooms.write(clan.room, bob, 'message', { message: `${bob.name} says hi` });
  return clan;
}

/**
 * Each row lists exactly the states in which Bob is seen, in the order of the table of states,
 * because the lists are compared element by element.
 */
const places: Record<string, readonly [place: Place, seen: readonly State[]]> = {
  'a match': [
    ({ world, ann, bob }) => {
      // Bob stands ahead of Ann in the line, and the search is made for her, the second. It is
      // called directly, without a request, and sees the state as it is then.
      const line = [bob, ann].map((member) => ({ member, since: 0 }));
      return () => line[1] && partnerAmong(line, world, line[1]);
    },
    ['nothing', 'incognito'],
  ],
  'the record of matches': [
    loaded('GET /api/mates/pending', ({ world, ann, bob }) => void world.mates.create(ann, bob)),
    ['nothing', 'incognito'],
  ],
  'the text roulette': [
    loaded('GET /api/random_text_mates/histories', ({ world, ann, bob }) => {
      // Ends at the very moment it begins, so that it is already history. The line written in it
      // does not name Bob, and the empty list demands that his name never comes out here.
      const room = world.rooms.create('random_text', [ann, bob], { endsAt: world.clock.now() });
      world.rooms.write(room, bob, 'message', { message: 'Who are you?' });
      return { random_text_room_id: room.id };
    }),
    [],
  ],
  'a search': [
    loaded('POST /api/professions/search_user', ({ bob }) => ({ keyword: bob.name })),
    usual,
  ],
  'the people to meet': [
    loaded('GET /api/v2/professions/index_paging', ({ world, bob }) => {
      bob.created_channel_at = world.clock.text();
    }),
    usual,
  ],
  'the live rooms on air': [
    loaded('GET /api/professions/streamers', ({ world, bob }) => {
      bob.languages = [1];
      world.streams.open(bob, 'A room');
    }),
    usual,
  ],
  'the viewers of a live room': [
    loaded('GET /api/professions/online_lists', (scene) => ({
      room_history_id: roomOfCat(scene).id,
    })),
    ['nothing', 'reported'],
  ],
  'the voices there': [
    (scene) => {
      // Both have joined before the state begins, and the voices are read after it. The row thus
      // demands that a block reaches a device that is already listening, not just one that joins
      // later.
      const { world, ann, bob } = scene;
      const { roomname, speakers } = roomOfCat(scene);
      const relay = new Relay(world);
      const phone = deviceOf(ann);
      speakers.add(bob);
      relay.join(roomname, deviceOf(bob), ClientRole.Speaker);
      relay.join(roomname, phone, ClientRole.Listener);
      return () => phone.heard;
    },
    beside,
  ],
  'what was put into an envelope there': [
    loaded('POST /api/professions/grab_red_envelope', (scene) => {
      const { id, envelopes } = roomOfCat(scene);
      // Three minutes ago: its draw has just begun.
      const envelope = fillEnvelope('first', scene.bob, 900, scene.world.clock.now() - 180_000);
      envelopes.push(envelope);
      return { room_history_id: id, envelope_name: envelope.name };
    }),
    beside,
  ],
  'the supporters of a host': [
    ({ world, ann, bob, cat, ask }) => {
      // The large amount lifts Bob high in the list; the rankings further down, which the scenes
      // share, rely on the same.
      world.book.write({ work: 'stream', to: cat, from: bob, catnip: 1e6 });
      return () => ask(ann, `GET /api/professions/${cat.id}/donators_ranking`);
    },
    usual,
  ],
  'the guardian of a host': [
    loaded('GET /api/knight/profile', ({ world, bob, cat }) => {
      world.knights.appoint(cat, bob, 100);
      return { user_id: cat.id };
    }),
    beside,
  ],
  'the guardian on their profile': [
    ({ world, ann, bob, cat, ask }) => {
      world.knights.appoint(cat, bob, 100);
      return () => ask(ann, `GET /api/professions/${cat.id}`);
    },
    beside,
  ],
  'the visitors': [
    loaded('GET /api/professions/who_views_you', ({ world, ann, bob }) =>
      world.relations.set('view', bob, ann),
    ),
    usual,
  ],
  'the likes': [
    loaded('GET /api/me/top_picks/like_me', ({ world, ann, bob }) =>
      world.relations.set('pick', bob, ann),
    ),
    usual,
  ],
  'the picks': [
    loaded('GET /api/me/top_picks/matches', ({ world, ann, bob }) => {
      // Picks in both directions make the match; one alone is what the likes above show.
      world.relations.set('pick', bob, ann);
      world.relations.set('pick', ann, bob);
    }),
    usual,
  ],
  'the chats': [
    loaded('GET /api/rooms', ({ world, ann, bob }) => {
      // The words do not name Bob, so he has to be found as the other side of the chat.
      world.rooms.write(world.rooms.befriend(ann, bob), bob, 'message', { message: 'Hi' });
      return { type: 'normal' };
    }),
    beside,
  ],
  'a chat that an old notice opens': [
    loaded('GET /mobileapi/room/histories', ({ world, ann, bob }) => {
      const room = world.rooms.befriend(ann, bob);
      return { room_id: room.id };
    }),
    beside,
  ],
  'what a friend writes of their live room': [
    loaded('GET /mobileapi/room/histories', ({ world, ann, bob, cat }) => {
      // The chat is with Cat and only the shared room is Bob's, so this tells whether he slips
      // through in what a third person sends.
      const room = world.rooms.befriend(ann, cat);
      const stream = world.streams.open(bob, 'A room');
      world.rooms.write(room, cat, 'share_streaming', { stream });
      return { room_id: room.id };
    }),
    beside,
  ],
  // She may have to lift the block.
  'his profile': [
    loaded('GET /api/professions/ID', ({ bob }) => ({ id: bob.id })),
    ['nothing', 'blocked', 'reported', 'incognito', 'banned'],
  ],
  'a clan': [loaded('GET /api/groups/ID', (scene) => ({ id: clanOf(scene).id })), beside],
  'the talk of a clan': [
    loaded('GET /api/group_rooms/histories', (scene) => ({ group_room_id: clanOf(scene).room.id })),
    beside,
  ],
  'the newest line of a clan': [
    loaded('GET /api/rooms', (scene) => {
      // The clan's id is not sent: its line has to turn up in the list of chats by itself.
      clanOf(scene);
      return { type: 'professional' };
    }),
    beside,
  ],
  'the followers': [
    loaded('GET /api/me/fans', ({ world, ann, bob }) => world.relations.set('follow', bob, ann)),
    usual,
  ],
  'the friend requests': [
    loaded('GET /api/me/friend_requests/incoming', ({ world, ann, bob }) => {
      world.friendRequests.send(bob, ann);
    }),
    usual,
  ],
  'the ranking of hosts': [
    loaded('GET /api/professions/ranking', ({ world, bob }) =>
      world.book.write({ work: 'stream', to: bob, catnip: 1e6 }),
    ),
    usual,
  ],
  'the ranking of givers': [
    loaded('GET /api/professions/global_donators_ranking', ({ world, bob, cat }) =>
      world.book.write({ work: 'stream', to: cat, from: bob, catnip: 1e6 }),
    ),
    usual,
  ],
  'the ranking of talkers': [
    loaded('GET /api/professions/normal_ranking', ({ bob }) => {
      bob.g_level = 1e6;
    }),
    usual,
  ],
  'the best player of a game': [
    loaded('POST /api/game_data/rank_overview', ({ world, bob }) => {
      // Only the best player is shown, so Bob's score must beat all others. Adding his id keeps it
      // from being equal to that of an earlier scene's Bob, who would stay in the same game.
      const [game] = world.games.all;
      if (game) world.games.add({ member: bob, game, score: 1e6 + bob.id });
      return { game_ids: [game?.id] };
    }),
    usual,
  ],
  'the forum': [loaded('GET /api/articles', (scene) => void post(scene)), usual],
  'what is called out': [
    loaded('GET /api/megaphones', ({ world, bob }) => void world.forum.shout(bob, 'Hello!', 1)),
    usual,
  ],
  'the notices': [
    loaded('GET /api/me/notifications/all', (scene) => {
      scene.world.forum.comment(postOfAnn(scene), scene.bob, { message: 'Hi' });
    }),
    usual,
  ],
};

/**
 * Runs on through all tests and states, so no two scenes share a name.
 */
let count = 0;
/** All that is Bob's has his name in it, so that he is found wherever a trace of him is sent. */
function newScene(): Scene {
  const { world, origin } = backend;
  count += 1;
  // The closing dash matters: without it "Bob-1" would also be found in "Bob-12", and a scene
  // would take another's Bob for its own.
  const name = `Bob-${count}-`;
  const bob = world.members.add({ name, intro: `${name} sings`, gender: true, coin: 10_000 });
  // With the name in the path, even an answer that shows nothing but his face gives him away.
  const face = world.files.picture(`/pictures/scene/${name}.webp`);
  Object.assign(bob, { picture: face, profile_picture: face, profile_pictures: [face] });
  return {
    world,
    ann: world.members.add({ name: `Ann ${count}`, coin: 10_000 }),
    bob,
    cat: world.members.add({ name: `Cat ${count}`, coin: 10_000 }),
    async ask(by, route, fields = {}) {
      const [method = '', path = ''] = route.split(' ');
      // Every request is made in the name of the member who asks, by their token.
      const sent = { token: by.token, ...fields };
      const isRead = method === 'GET';
      // A GET carries its fields in the query, where all become strings, since fetch refuses a
      // body for it. Other methods send them as JSON.
      const query = isRead ? `?${new URLSearchParams(sent as never)}` : '';
      const body = isRead ? undefined : JSON.stringify(sent);
      // The status is not looked at: a refusal is read like any answer and simply has no Bob in
      // it. An answer that is not JSON makes the test fail.
      const answer = await (await fetch(origin + path + query, { method, body })).json();
      return answer;
    },
  };
}

it.each(Object.entries(places))(
  'in %s Ann sees Bob only where she may',
  async (_, [place, seen]) => {
    const sees: string[] = [];
    for (const [state, begin] of Object.entries(states)) {
      // A new one for each state, so that a block or a ban does not carry over into the next.
      const scene = newScene();
      const { name = '' } = scene.bob;
      // The order counts: Bob gets there first, then the state begins, and only then does Ann
      // look. This way things that were there before a block are tested, too.
      const look = await place(scene);
      await begin(scene);
      // Searches the whole answer as text, wherever the name may be nested. Null stands in for
      // undefined, for which stringify would give no string to search.
      if (JSON.stringify((await look()) ?? null).includes(name)) sees.push(state);
    }
    // Compared once at the end, so a failure shows all states of the place together.
    expect(sees).toEqual(seen);
  },
);
