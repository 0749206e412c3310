/** @jest-environment node */
import { ClientRole } from '@/platform/calling/types';
import type { Member } from '../world/Member';
import { World } from '../world/World';
import type { Guest } from './Guest';
import { keepPlaces } from './keepPlaces';
import { Relay } from './Relay';

const { Speaker, Listener } = ClientRole;

/** A device without a connection: its microphone is the member's name, and what it is told is kept. */
function deviceOf(member: Member) {
  // The relay's news is pushed into this one array, so tests empty it with length = 0 instead of
  // replacing it.
  const told: unknown[] = [];
  const device = {
    member,
    microphone: member.name,
    camera: { track: `${member.name}'s face`, refresh() {} },
    isMuted: false,
    showsVideo: false,
    isSpeaking: false,
    hears: [] as unknown[],
    sees: [] as unknown[],
    borrows: [] as unknown[],
    told,
    hear(voices: readonly unknown[]) {
      device.hears = [...voices];
    },
    see(videos: readonly { camera: { track: string } }[]) {
      device.sees = videos.map(({ camera }) => camera.track);
    },
    borrow(sounds: readonly { address: string }[]) {
      device.borrows = sounds.map(({ address }) => address);
    },
    tell: (...news: unknown[]) => void told.push(news),
  };
  // Names can stand in for tracks because the relay only passes them on and does not look inside.
  return device as unknown as Guest & typeof device;
}

let world: World;

/**
 * Mia and Theo have a call that is placed but not yet answered, and Eve is the stranger to it.
 * Tests about live rooms leave the call alone and open a stream.
 */
function setUp() {
  world = new World('http://localhost');
  const [mia, theo, eve] = ['Mia', 'Theo', 'Eve'].map((name) => world.members.add({ name }));
  if (!mia || !theo || !eve) throw new Error();
  const call = world.calls.place(world.rooms.befriend(mia, theo), mia, theo);
  const relay = new Relay(world);
  return { relay, mia, theo, eve, call, channel: call.roomname };
}

afterEach(() => world.clock.stop());

test('the two of a call hear each other, and nobody else gets in', () => {
  const { relay, mia, theo, eve, call, channel } = setUp();
  const [one, two] = [deviceOf(mia), deviceOf(theo)];
  relay.join(channel, one, Speaker);
  relay.join(channel, two, Speaker);
  expect([one.hears, two.hears]).toEqual([['Theo'], ['Mia']]);
  // One is told when Theo comes, and two learns of Mia on entering. Neither is told of themselves.
  expect([one.told, two.told]).toEqual([
    [['joined', channel, theo.id]],
    [['joined', channel, mia.id]],
  ]);
  expect(() => relay.join(channel, deviceOf(eve), Speaker)).toThrow('You cannot do this here.');
  // No call, match or live room has this name, so nobody may speak there, not even Mia.
  expect(() => relay.join('call-0', one, Speaker)).toThrow('You cannot do this here.');

  world.calls.end(call, mia, 'hangup');
  // The end of a call reaches the relay through no event. Only the review finds that both have
  // lost their right, and takes their seats.
  relay.review();
  // The last word is false because Mia neither hosts a live room nor listens to one.
  expect(one.told.at(-1)).toEqual(['removed', channel, false]);
  expect([one.hears, two.hears]).toEqual([[], []]);
});

test('no minute of a paid call begins while somebody is alone, and a short loss costs nothing', () => {
  const { relay, mia, theo } = setUp();
  const { calls, clock, rooms } = world;
  mia.coin = 1_000;
  const paid = rooms.create('professional', [mia, theo], { host: theo });
  const call = calls.place(paid, mia, theo, { price: 50 });
  const [guest, host] = [deviceOf(mia), deviceOf(theo)];
  const left = (seconds: number) => {
    clock.move(seconds * 1_000);
    calls.charge(call);
    return mia.coin;
  };
  const enter = (one: typeof host) => relay.join(call.roomname, one, Speaker);
  enter(guest);
  enter(host);
  calls.answer(call, theo);
  // The first minute is paid as soon as both are there and the call is answered: 1000 - 50 = 950.
  expect(left(5)).toBe(950);
  relay.lose(host);
  // This is another device, but neither names a visit, so it counts as the same visit coming back
  // and takes the seat over.
  const back = deviceOf(theo);
  const alone = left(10);
  enter(back);
  // The ten seconds alone belong to the minute already paid: 5 + 10 + 40 = 55 seconds still cost
  // 950, and ten more begin the second minute, which leaves 900.
  expect([alone, left(40), left(10)]).toEqual([950, 950, 900]);

  relay.lose(back);
  // The loss keeps the seat and this gives it up, so the call hears twice that Theo has left. The
  // second time must change nothing.
  relay.leaveAll(back);
  // The second minute runs out at 120 seconds, and 65 + 58 = 123, yet nothing is taken while Mia
  // is alone. The 58 seconds also stay below the minute of absence that would end the call.
  expect(left(58)).toBe(900);
  // The next minute begins only now.
  enter(deviceOf(theo));
  // Counted from Theo's return, 55 seconds lie in the third minute and 65 in the fourth: 900 - 50
  // = 850, then 800.
  expect([left(55), left(10)]).toEqual([850, 800]);
  relay.leaveAll(guest);
  clock.move(600_000);
  calls.end(call, theo, 'hangup');
  // Four minutes at 50 make the 200 that Mia has spent and Theo has earned. The ten minutes after
  // Mia left add nothing.
  expect([mia.coin, world.book.catnipOf(theo)]).toEqual([800, 200]);
});

test('a call ends when one of the two has been away for a minute, and for no other reason', () => {
  const { relay, mia, theo, call } = setUp();
  const { calls, clock } = world;
  const guest = deviceOf(mia);
  const enter = () => relay.join(call.roomname, guest, Speaker);
  enter();
  relay.join(call.roomname, deviceOf(theo), Speaker);
  calls.answer(call, theo);
  clock.move(600_000);
  relay.lose(guest);
  clock.move(40_000);
  enter();
  // By now 80 seconds have passed since the first loss. A countdown that the return had not
  // stopped would have ended the call.
  clock.move(40_000);
  relay.lose(guest);
  // The absences are not added up: 40 + 59 is more than a minute, but only the last 59 seconds
  // count, and one more ends the call.
  clock.move(59_000);
  expect(call.ending).toBeUndefined();
  clock.move(1_000);
  expect(call.ending).toBe('hangup');
});

test('a closed microphone is not passed on, and neither is a hidden camera', () => {
  const { relay, mia, theo, channel } = setUp();
  const [one, two] = [deviceOf(mia), deviceOf(theo)];
  two.isMuted = true;
  relay.join(channel, two, Speaker);
  relay.join(channel, one, Speaker);
  expect(one.hears).toEqual([]);
  // Theo is announced although he is muted; the closed microphone is told right after that.
  expect(one.told.at(-1)).toEqual(['muted', channel, theo.id, true]);

  Object.assign(two, { isMuted: false, showsVideo: true });
  // The relay reads these flags only when it updates a channel, so a device that changes them has
  // to be refreshed.
  relay.refresh(two);
  expect([one.hears, one.sees, two.sees]).toEqual([['Theo'], ["Theo's face"], []]);
  expect(one.told.at(-1)).toEqual(['muted', channel, theo.id, false]);
});

test('in a live room the host decides who is heard, and the own wish who of them speaks', () => {
  const { relay, mia, theo, eve } = setUp();
  const stream = world.streams.open(mia, 'Night walk');
  const room = stream.roomname;
  const [host, guest, other] = [deviceOf(mia), deviceOf(theo), deviceOf(eve)];
  // Theo has not joined the stream yet, so he may not even listen.
  expect(() => relay.join(room, guest, Listener)).toThrow('You cannot do this here.');
  for (const member of [theo, eve]) world.streams.join(stream, member);
  relay.join(room, host, Speaker);
  relay.join(room, other, Listener);
  // A guest who claims to speak without a seat is in the room, but not heard.
  relay.join(room, guest, Speaker);
  // Theo asked for the role of a speaker but has only the right to listen, so he is not on the
  // stage and the host is told nothing of him.
  expect([host.hears, other.hears, host.told]).toEqual([[], ['Mia'], []]);
  expect(() => relay.changeRole(room, other, Speaker)).toThrow('You cannot do this here.');

  stream.speakers.add(theo);
  // Adding to the set raises no event. Theo's wish to speak was kept from his joining, so the
  // review alone brings him onto the stage.
  relay.review();
  expect([host.hears, other.hears]).toEqual([['Theo'], ['Mia', 'Theo']]);
  relay.changeRole(room, guest, Listener);
  // To the others, offline means off the stage: Theo keeps his seat and goes on listening.
  expect([host.hears, host.told.at(-1)]).toEqual([[], ['offline', room, theo.id]]);
});

test('whoever was blocked is neither heard nor seen by the blocker, until the block is lifted', () => {
  const { relay, mia, theo, eve } = setUp();
  const stream = world.streams.open(mia, 'Night walk');
  const room = stream.roomname;
  const [host, guest, other] = [deviceOf(mia), deviceOf(theo), deviceOf(eve)];
  for (const member of [theo, eve]) {
    world.streams.join(stream, member);
    stream.speakers.add(member);
  }
  const sound = { address: 'rain.wav', gain: 40, loops: false };
  Object.assign(guest, { showsVideo: true, isSpeaking: true, sound });
  for (const device of [host, guest, other]) relay.join(room, device, Speaker);
  relay.tellWhoSpeaks();
  const shares = () => [other.hears, other.sees, other.borrows];
  expect(shares()).toEqual([['Mia', 'Theo'], ["Theo's face"], ['rain.wav']]);

  other.told.length = 0;
  // No review is needed here, because the relay listens for blocks and their lifting and updates
  // its channels by itself.
  world.relations.set('block', eve, theo);
  relay.tellWhoSpeaks();
  expect(shares()).toEqual([['Mia'], [], []]);
  // The block works in one direction: Eve no longer hears Theo, but he still hears her.
  expect([host.hears, guest.hears]).toEqual([
    ['Theo', 'Eve'],
    ['Mia', 'Eve'],
  ]);
  world.relations.set('block', eve, theo, false);
  expect(shares()).toEqual([['Mia', 'Theo'], ["Theo's face"], ['rain.wav']]);
  // Theo goes on speaking, but after the block he is not audible to Eve, so her list of speakers
  // becomes empty. His return brings no such news, since nobody has asked who speaks since.
  expect(other.told).toEqual([
    ['offline', room, theo.id],
    ['speaking', []],
    ['joined', room, theo.id],
  ]);
});

test('a listener who was counted out hears the room again, and is counted, with the first sign of life', () => {
  const { relay, mia, theo } = setUp();
  const stream = world.streams.open(mia, 'Night walk');
  world.streams.join(stream, theo);
  const guest = deviceOf(theo);
  relay.join(stream.roomname, guest, Listener);
  world.clock.move(200_000);
  relay.leaveAll(guest);
  // The connected device kept Theo in the audience for 200 seconds, and leaving does not count him
  // out at once. Another 200 seconds without a device do.
  expect(stream.audience.size).toBe(1);
  world.clock.move(200_000);
  expect(stream.audience.size).toBe(0);
  // Joining connects the listener before it checks the right. The other way round, somebody who
  // has been counted out would be refused.
  relay.join(stream.roomname, guest, Listener);
  expect(stream.audience.size).toBe(1);
});

test('music is lent to everybody in a room, also with a closed microphone, but only from a seat', () => {
  const { relay, mia, theo, eve } = setUp();
  const stream = world.streams.open(mia, 'Night walk');
  const [host, guest, other] = [deviceOf(mia), deviceOf(theo), deviceOf(eve)];
  for (const member of [theo, eve]) world.streams.join(stream, member);
  const sound = { address: 'rain.wav', gain: 40, loops: true };
  Object.assign(host, { isMuted: true, sound });
  Object.assign(guest, { sound: { ...sound, address: 'noise.wav' } });
  relay.join(stream.roomname, host, Speaker);
  relay.join(stream.roomname, guest, Speaker);
  relay.join(stream.roomname, other, Listener);
  // The host's closed microphone does not hold back the music, and nobody borrows their own.
  // Theo's noise reaches no one, because he claims to speak without a seat on the stage.
  expect([host.borrows, guest.borrows, other.borrows]).toEqual([[], ['rain.wav'], ['rain.wav']]);
});

test('a device that comes back learns only what has changed, and takes over from the old one', () => {
  const { relay, mia, theo, channel } = setUp();
  const [one, two, again] = [deviceOf(mia), deviceOf(theo), deviceOf(theo)];
  relay.join(channel, one, Speaker);
  relay.join(channel, two, Speaker);
  relay.join(channel, again, Speaker, { known: new Map([[mia.id, false]]) });
  // The old device has lost the seat already, and its late farewell must not remove the new one,
  // which belongs to the same member.
  relay.leaveAll(two);
  expect(again.told).toEqual([]);
  expect(two.told.at(-1)).toEqual(['removed', channel, false]);
  // Mia notices nothing of the change of devices, because those present are known by member and
  // not by device.
  expect([one.hears, one.told]).toEqual([['Theo'], [['joined', channel, theo.id]]]);

  relay.leave(channel, one);
  const third = deviceOf(theo);
  relay.join(channel, third, Speaker, { known: new Map([[mia.id, false]]) });
  // Mia left while this device was away. It still knows her from before, so it is told that she
  // has gone.
  expect(third.told).toEqual([['offline', channel, mia.id]]);
});

test('a listener hears a live room on the phone that they took last, also when the first one is back', () => {
  const { relay, mia, theo } = setUp();
  const stream = world.streams.open(mia, 'Night walk');
  const { roomname } = stream;
  const enter = (device: ReturnType<typeof deviceOf>, visit: string) =>
    relay.join(roomname, device, Listener, { visit });
  const [first, second, again] = [deviceOf(theo), deviceOf(theo), deviceOf(theo)];
  world.streams.join(stream, theo);
  enter(first, 'first');
  stream.speakers.add(theo);
  // A new visit takes the seat over from a device that is still connected, and Theo loses his
  // place among the speakers with it.
  enter(second, 'second');
  // Nobody has asked there.
  expect(stream.speakers.size).toBe(0);
  // The first visit is known and no longer the latest, so this device is turned away and the
  // second keeps the seat.
  enter(again, 'first');
  expect([first, second, again].map(({ told }) => told)).toEqual([
    [['removed', roomname, true]],
    [],
    [['removed', roomname, true]],
  ]);
  expect(relay.guestsIn(roomname)).toEqual([second]);

  relay.leaveAll(second);
  // With the seat empty there is nobody to take it from, so even an older visit gets in.
  enter(deviceOf(theo), 'first');
  expect(relay.guestsIn(roomname)).toHaveLength(1);
  // The second visit is still the latest one begun, since coming back does not move the first
  // behind it. It may therefore take the seat again.
  enter(second, 'second');
  // Its own pause takes nothing from anybody.
  const back = deviceOf(theo);
  enter(back, 'second');
  expect(relay.guestsIn(roomname)).toEqual([back]);
});

test('only a change of who speaks is told, over all channels of a device', () => {
  const { relay, mia, theo, channel } = setUp();
  const [one, two] = [deviceOf(mia), deviceOf(theo)];
  relay.join(channel, one, Speaker);
  relay.join(channel, two, Speaker);
  one.told.length = 0;
  two.isSpeaking = true;
  relay.tellWhoSpeaks();
  // Nothing has changed since the call before, so this one must stay silent.
  relay.tellWhoSpeaks();
  two.isSpeaking = false;
  relay.tellWhoSpeaks();
  expect(one.told).toEqual([
    ['speaking', [theo.id]],
    ['speaking', []],
  ]);
});

// In the first case c keeps its place, d takes the one that a gives up, and the middle stays free.
// In the second b stays, c takes the place of a, and d has to wait. In the third nobody is wanted,
// and all places become free.
test.each([
  [
    ['a', undefined, 'c'],
    ['c', 'd'],
    ['d', undefined, 'c'],
  ],
  [
    ['a', 'b'],
    ['b', 'c', 'd'],
    ['c', 'b'],
  ],
  [['a', 'b'], [], [undefined, undefined]],
])('of the places %j, %j take %j', (held, wanted, expected) => {
  expect(keepPlaces(held, wanted)).toEqual(expected);
});
