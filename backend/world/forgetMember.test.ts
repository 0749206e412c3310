/** @jest-environment node */
import { DAY, MINUTE } from '@/core/time/units';
import { sayIn } from '../realtime/live/rooms';
import { startService } from '../realtime/startService';
import { forgetMember } from './forgetMember';
import { presents } from './presents';
import { World } from './World';

/** The places in a program's memory where a text has this word in it. */
function traces(root: object, word: string): string[] {
  const found: string[] = [];
  const seen = new Set<unknown>();
  const rows: [place: string, value: unknown][] = [['', root]];
  // Rows pushed in the body are visited by this same loop, so the walk needs no recursion, however
  // deep it goes. What closures and weak maps hold stays out of its reach, as they list no
  // entries.
  for (const [place, value] of rows) {
    if (typeof value === 'string' && value.includes(word)) found.push(`${place}: ${value}`);
    // An object that is reached again is skipped, or a circle of references would keep the walk
    // going for ever.
    if (typeof value !== 'object' || value === null || seen.has(value)) continue;
    seen.add(value);
    // A buffer is searched as a whole: taken apart it would yield single bytes as numbers, and the
    // word in a file would go unnoticed.
    if (Buffer.isBuffer(value)) {
      if (value.includes(word)) found.push(place);
      continue;
    }
    // Keys are searched like values, since a map may be keyed by a member; a set's `entries` gives
    // each item as both. `Object` lets an id be asked for even where the key is null.
    const entries = value instanceof Map ? value : Object.entries(value);
    for (const [key, child] of value instanceof Set ? value.entries() : entries)
      rows.push(
        [`${place}.${String(Object(key).id ?? key)}`, key],
        [`${place}.${String(Object(key).id ?? key)}`, child],
      );
  }
  return found;
}

it('keeps nothing of what a member has been, said and sent, but what others have earned', async () => {
  const { world, databases, stop } = await startService();
  const { accounts, clans, clock, files, forum, knights, members, rooms, streams } = world;
  // One rare word serves as address, password, name and file content, so a single search looks for
  // all of them.
  const name = 'bobolink';
  const file = { type: 'image/png', bytes: Buffer.from(name) };
  const ann = members.add({ name: 'Ann' });
  const bob = accounts.register(`${name}@home.example`, name, { name, intro: name, coin: 1e4 });
  const picture = files.addPicture(bob, file);
  Object.assign(bob, { picture, voice: files.addVoice(bob, file), g_level: 99 });

  // The picture is Bob's own, so forgetMember has to take it off the clan. Ann joins so that
  // somebody is left to preside.
  const clan = clans.found(bob, { name: 'Owls', description: '', picture });
  clans.join(clan, ann);
  for (const room of [clan.room, rooms.befriend(ann, bob)])
    rooms.write(room, bob, 'message', { message: name });
  const post = forum.publish(ann, { title: 'Hello' });
  forum.comment(post, bob, { message: name });
  forum.publish(bob, { title: name });
  forum.shout(bob, name, 1);
  forum.order('', forum.posts);
  streams.open(bob, name);

  const room = streams.open(ann, 'A room');
  streams.join(room, bob);
  // forgetMember is given the world alone, so these rows go only if something reacts to what
  // happens there, such as its `left` event.
  databases.live.set(`radio_room/${room.id}/on_air/${bob.id}`, { username: name });
  databases.live.set(`radio_background/${bob.id}`, name);
  databases.member.set(`users/${bob.id}/online`, name);
  sayIn(databases.live, room, bob, { type: 'message', text: name });
  const [present] = presents;
  // Bob gives to himself, so that Ann's 100 catnip below come from his bid alone.
  if (present) world.book.give(present, { work: 'stream', from: bob, to: bob, stream: room });
  knights.bid(ann, bob, 100);

  const left = () => traces({ world, databases }, name);
  // The search has to find the word first; otherwise the empty list below would prove nothing.
  expect(left().length).toBeGreaterThan(20);
  forgetMember(world, bob);
  // By then no device shows the end of the member's live room any more.
  clock.move(10 * MINUTE);
  expect(left()).toEqual([]);
  expect([clan.president, clans.all.includes(clan), knights.current(ann)]).toEqual([
    ann,
    true,
    undefined,
  ]);
  expect(world.book.catnipOf(ann)).toBe(100);
  stop();
});

it('deletes an account however much is said in clans', () => {
  const { clans, clock, members, rooms } = new World('http://localhost');
  const [ann, bob] = [members.add(), members.add()];
  const { room } = clans.create(ann, { name: 'Owls', description: '' });
  // Only the entry at i = 0 is Bob's, so 150,000 less one remain.
  for (let i = 0; i < 150_000; i += 1) rooms.write(room, i ? ann : bob, 'message');
  rooms.forget(bob);
  expect(room.entries.length).toBe(149_999);
  clock.stop();
});

it('pays hosts what is still owed to them, and lets their address begin anew', () => {
  const world = new World('http://localhost');
  const { accounts, book, clock, payouts } = world;
  const host = accounts.register('host@home.example', 'secret', { name: 'Hal', is_angel: true });
  for (const catnip of [300, 200]) {
    book.write({ work: 'call', to: host, catnip });
    clock.move(8 * DAY);
  }
  // These 50 are earned just before leaving and are still paid: 300 + 200 + 50 = 550. Calls don't
  // count as streamed, so settleBonus adds nothing to the sum.
  book.write({ work: 'call', to: host, catnip: 50 });
  forgetMember(world, host);
  expect(payouts.all).toMatchObject([{ member: { id: host.id }, as: 'cash', amount: 550 }]);
  expect(() => accounts.signIn('host@home.example', 'secret')).toThrow();
  const newcomer = accounts.register('host@home.example', 'other');
  // The same address now leads to another member, with a new id and nothing of the old name or
  // balance.
  expect([newcomer.id === host.id, newcomer.name, payouts.balance(newcomer)]).toEqual([
    false,
    undefined,
    0,
  ]);
  clock.stop();
});
