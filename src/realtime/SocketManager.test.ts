/** @jest-environment node */
import { startService } from '../../backend/realtime/startService';
import { openPhone, type Phone, until } from './testing/openPhone';
import { openTunnel } from './testing/openTunnel';

type Service = Awaited<ReturnType<typeof startService>>;
let service: Service;
let phones: Phone[];

beforeEach(async () => {
  service = await startService();
  phones = [];
});
afterEach(async () => {
  await Promise.all(phones.map(({ close }) => close()));
  service.stop();
});

/**
 * Opens a phone, starts its socket and returns once the connection is reported. Without a member a
 * new one is added; an existing one gets a further phone. Another origin changes only the way of
 * the socket, since openPhone still gets the service's own.
 */
async function connected(
  name: string,
  member = service.world.members.add({ name }),
  origin = service.origin,
) {
  const phone = await openPhone(service.origin, member);
  // Listed before the start, so that afterEach closes the phone even if the connection never
  // comes.
  phones.push(phone);
  await phone.socket.start(phone.member.token, origin);
  // The manager reports this only after it has asked for the match status, or has given up on it
  // after five seconds.
  await until(() => phone.told('SocketManagerState').includes('connect'));
  return phone;
}
/**
 * A failure arrives as the resolved value too, since the manager passes errors to the same
 * callback as answers.
 */
const join = (phone: Phone) => new Promise((answer) => phone.socket.join('voice', answer));
const pass = (seconds: number) => service.world.clock.move(seconds * 1000);

it('matches two who wait, and tells each what the other decides, also after a moment without connection', async () => {
  const [ann, bob] = [await connected('Ann'), await connected('Bob')];
  expect(await join(ann)).toEqual({ success: true, canFast: true });
  await join(bob);
  pass(1);
  // The condition ends in the list itself because until hands back the truthy value it has waited
  // for.
  const [match] = await until(() => ann.told('match').length > 0 && ann.told('match'));
  expect(match).toMatchObject({ success: true, mate: { user: { name: 'Bob' } } });
  await until(() => bob.told('match').length);
  // The same id names the match for both sides, so Bob uses it for his messages as well.
  const id = match?.mate?.id as number;
  const sayYes = ({ socket }: Phone) => new Promise((done) => socket.decide(id, 'yes', done));
  expect(await sayYes(ann)).toBe(true);
  ann.socket.disconnect();
  await sayYes(bob);
  bob.socket.joinRoomEvent(id);
  bob.socket.hangup({ type: 'shake', mate_id: id, reason: 'stop_match' });
  await until(() => bob.told('decide')[0]?.success);
  ann.socket.connect();
  // Ann was offline for the joint yes and for the hangup, and has to hear of both after her
  // return.
  await until(() => ann.told('decide')[0]?.success && ann.told('hangup')[0]?.id === id);
});

it('tells a phone that has changed networks what its lost connection has swallowed, and everything once', async () => {
  const tunnel = await openTunnel(service.origin);
  const ann = await connected('Ann', undefined, tunnel.origin);
  const { mates, members } = service.world;
  // Creates a match and lets both sides say yes directly in the world, without a phone of the
  // other member. Ann's phone is then told of a successful decision.
  const befriend = (name: string) => {
    const mate = mates.create(ann.member, members.add({ name }));
    for (const member of mate.members) mates.decide(mate, member, true);
  };
  // Object(undefined) is an empty object, so an event without a user gives undefined here instead
  // of throwing.
  const friends = () => ann.told('decide').map(({ mate }) => Object(mate?.user).name);
  befriend('Bob');
  await until(() => friends().length === 1);
  // Waits until the service has the phone's answer.
  await new Promise((answer) => ann.socket.radar(true, answer));
  tunnel.lose();
  // This friendship falls into the time in which the tunnel loses data, so only the reconnect can
  // bring the news of it.
  befriend('Cem');
  ann.socket.disconnect();
  ann.socket.connect();
  await until(() => friends().length > 1);
  // A further friend gives a repeat of the first two time to show up before the list is compared.
  befriend('Dan');
  await until(() => friends().length > 2);
  // The exact list checks both halves: Cem was made up for, and Bob, whose news had arrived before
  // the loss, did not come twice.
  expect(friends()).toEqual(['Bob', 'Cem', 'Dan']);
  tunnel.close();
});

it('brings a resident to a member who waits alone, and none to one who has left', async () => {
  const { world } = service;
  const resident = world.members.add({ name: 'Rain' });
  world.residents.add(resident);
  const [ann, bob] = [await connected('Ann'), await connected('Bob')];
  bob.member.orientation = 1;
  await join(ann);
  pass(2);
  await until(() => ann.told('searchHint').length);
  // She has been offered nobody else yet.
  const taken = await new Promise((answer) => ann.socket.radar(true, answer));
  expect(taken).toEqual({ success: false });
  // Ann leaves before Bob joins, so the two do not wait at the same time yet.
  ann.socket.leave({ action: 'cancel', reason: 'cancel' });
  await join(bob);
  pass(10);
  await join(ann);
  pass(10);
  const [match] = await until(() => ann.told('match').length > 0 && ann.told('match'));
  expect(match?.mate).toMatchObject({ user: { name: 'Rain' } });
  expect(bob.told('match')).toEqual([]);
  ann.socket.decide(match?.mate?.id as number, 'yes');
  // Ann's yes has to be in the world before the clock moves on, because the resident's reply is
  // expected within the next two seconds of that clock.
  await until(() => world.mates.all[0]?.decisions.size);
  pass(2);
  await until(() => ann.told('decide')[0]?.success);
});

it('answers a call by what the member is doing', async () => {
  const [ann, bob] = [await connected('Ann'), await connected('Bob')];
  const { calls, rooms } = service.world;
  const { None, Seeking, Matching } = ann.session.CallState;
  const room = rooms.befriend(ann.member, bob.member);
  // Each case gives the state of Ann's app, how the call must end without her doing, and how often
  // each event may fire. While she is seeking, for example, the call ends as busy and only
  // CallWhileSeeking fires, once. An undefined ending means that it goes on ringing.
  const cases = [
    { state: None, ending: undefined, incomingCall: 1, CallWhileSeeking: 0 },
    { state: Seeking, ending: 'busy', incomingCall: 0, CallWhileSeeking: 1 },
    { state: Matching, ending: 'busy', incomingCall: 0, CallWhileSeeking: 0 },
  ] as const;
  for (const { state, ending, ...events } of cases) {
    // Drops the events of the case before, so that the counts below start from zero.
    ann.forget();
    ann.session.callState = state;
    const call = calls.place(room, bob.member, ann.member);
    if (ending) await until(() => call.endedAt);
    else await until(() => ann.told('incomingCall').length);
    // The state stands on both sides so that a failure shows which case it belongs to.
    expect({ state, ending: call.ending }).toEqual({ state, ending });
    for (const name of ['incomingCall', 'CallWhileSeeking'] as const) {
      // Array(1).fill('Bob') is ['Bob'] and Array(0) stays empty, so the caller's name and the
      // number of events are checked together.
      expect(ann.told(name).map(({ other }) => other?.name)).toEqual(
        Array(events[name]).fill('Bob'),
      );
    }
    // Only the call of the first case is still ringing here; the others have ended as busy.
    if (!ending) calls.end(call, bob.member, 'stop');
  }
});

it('calls a listener out of a live room, but nobody with a seat', async () => {
  const [ann, bob] = [await connected('Ann'), await connected('Bob')];
  const { calls, rooms, streams } = service.world;
  const room = rooms.befriend(ann.member, bob.member);
  const stream = streams.open(bob.member, 'Late talk');
  streams.join(stream, ann.member);
  await ann.firebase.login(ann.user);
  // Being in the stream on the service is not enough: the phone also has to take its own steps
  // into the room, here as a listener.
  ann.firebase.startRadio(stream.id, false, bob.member.id);
  ann.takeRoomStep('join', bob.member.id);
  ann.takeRoomStep('enter');
  const call = calls.place(room, bob.member, ann.member);
  await until(() => ann.told('incomingCall').length);
  calls.end(call, bob.member, 'stop');

  // Whoever has come back to a minimized room may wait for a match meanwhile.
  ann.session.callState = ann.session.CallState.Seeking;
  const meanwhile = calls.place(room, bob.member, ann.member);
  await until(() => meanwhile.ending === 'busy');
  // Still the one event of the first call, as nothing has been forgotten in between.
  expect(ann.told('incomingCall')).toHaveLength(1);
  // Ends the search, so that the next refusal cannot come from it.
  ann.session.callState = ann.session.CallState.Calling;

  ann.firebase.setUserOnAir(ann.member.id, { type: 'raise_hand' });
  // The phone has to know of the seat before the call comes, or it might still ring.
  await until(() => ann.told('RadioOnAir').length);
  const next = calls.place(room, bob.member, ann.member);
  await until(() => next.ending === 'busy');
});

it('takes up the wait and a ringing call again after the connection was lost', async () => {
  const [ann, bob] = [await connected('Ann'), await connected('Bob')];
  const { calls, rooms } = service.world;
  await join(ann);
  // Clears the first "connect", which the wait for the reconnect would otherwise find at once.
  ann.forget();
  ann.socket.disconnect();
  await until(() => ann.told('SocketManagerState').includes('disconnect'));
  const call = calls.place(rooms.befriend(ann.member, bob.member), bob.member, ann.member);
  // Nothing calls connect here: the return to the app has to bring the connection back.
  ann.setAppState('active');
  await until(() => ann.told('SocketManagerState').includes('connect'));
  // No wait is needed, because the manager restores the match before it reports the connection.
  expect(ann.told('MatchRestore')).toMatchObject([{ status: 'waiting' }]);
  await until(() => ann.told('incomingCall')[0]?.call?.id === call.id);

  // The new start asks for a waiting call again, but one that has been answered must not ring once
  // more.
  calls.answer(call, ann.member);
  ann.forget();
  await ann.socket.start(ann.member.token, service.origin);
  await until(() => ann.told('SocketManagerState').includes('connect'));
  expect(ann.told('incomingCall')).toEqual([]);
});

it('tells of a partner again when nobody has looked at the phone that heard of them', async () => {
  const [ann, bob] = [await connected('Ann'), await connected('Bob')];
  await join(ann);
  ann.socket.disconnect();
  await until(() => ann.told('SocketManagerState').includes('disconnect'));
  await join(bob);
  pass(1);
  await until(() => bob.told('match').length);
  // Connects, disconnects again and returns the statuses told in between. Nothing marks the match
  // as read, so the second round has to say "matched" just like the first.
  const comeBack = async () => {
    ann.forget();
    ann.socket.connect();
    await until(() => ann.told('SocketManagerState').includes('connect'));
    ann.socket.disconnect();
    await until(() => ann.told('SocketManagerState').includes('disconnect'));
    return ann.told('MatchRestore').map(({ status }) => status);
  };
  expect([await comeBack(), await comeBack()]).toEqual([['matched'], ['matched']]);
});

it('hears everything once, however often the session starts, and in the form of its kind', async () => {
  const [ann, bob] = [await connected('Ann'), await connected('Bob')];
  await Promise.all([1, 2].map(() => ann.socket.start(ann.member.token, service.origin)));
  // The first "connect" is from connected, the second from the pair of starts. The earlier start
  // of that pair finds the counter raised after its wait and gives up, so only one socket is left
  // to listen.
  await until(() => ann.told('SocketManagerState').filter((state) => state === 'connect')[1]);
  const { rooms, events } = service.world;
  const members = [ann.member, bob.member];
  const clan = rooms.create('clan', members);
  rooms.write(clan, bob.member, 'donation', { activity_amount: 50 });
  const room = rooms.befriend(ann.member, bob.member);
  // The last argument names the phone that wrote the message. That phone is not told of it, which
  // is why Bob's list is empty below.
  rooms.write(room, bob.member, 'message', { message: 'hi' }, bob.device);
  const second = await connected('Bob', bob.member);
  events.emit('blocked', { by: bob.member, member: ann.member, device: bob.device });
  await until(() => ann.told('blocked_notify').length && second.told('BlockedElsewhere').length);
  expect(ann.told('clanEntry')).toMatchObject([{ kind: 'donation', activity_amount: 50 }]);
  expect(ann.told('pairEntry')).toMatchObject([{ message: 'hi', user: { name: 'Bob' } }]);
  expect(ann.told('blocked_notify')).toEqual([bob.member.id]);
  // The event also has to reach the user's own list of blocked members, not just the bus.
  expect(ann.user.getBlockedList()).toEqual([bob.member.id]);
  expect([bob.told('pairEntry'), bob.told('BlockedElsewhere')]).toEqual([[], []]);
  // Bob's second phone hears whom he has blocked; the first is the one that did it, and hears
  // nothing.
  expect(second.told('BlockedElsewhere')).toEqual([{ id: ann.member.id }]);
  events.emit('unblocked', { by: bob.member, member: ann.member, device: bob.device });
  await until(() => second.told('UnblockedElsewhere').length);
  expect(bob.told('UnblockedElsewhere')).toEqual([]);
});

it('serves two phones of one member, and opens a match or a call only on one of them', async () => {
  const [ann, bob] = [await connected('Ann'), await connected('Bob')];
  const second = await connected('Ann', ann.member);
  const { calls, rooms } = service.world;
  const room = rooms.befriend(ann.member, bob.member);
  rooms.write(room, bob.member, 'message', { message: 'hi' }, bob.device);
  rooms.write(room, ann.member, 'message', { message: 'hello' }, ann.device);
  await until(() => second.told('pairEntry').length === 2);
  // The second phone got both messages, this one only Bob's, as it wrote the other itself.
  expect(ann.told('pairEntry')).toMatchObject([{ message: 'hi' }]);

  await join(ann);
  expect(await join(second)).toMatchObject({ success: true });
  await join(bob);
  pass(1);
  await until(() => second.told('match').length);
  // The phone that joined last gets the match. The other is told as well, with success false, so
  // that it does not go on waiting.
  expect([ann, second].map((phone) => phone.told('match').map(({ success }) => success))).toEqual([
    [false],
    [true],
  ]);

  const call = calls.place(room, bob.member, ann.member);
  await until(() => ann.told('incomingCall').length && second.told('incomingCall').length);
  calls.answer(call, ann.member, ann.device);
  await until(() => second.told('SocketCallEvent').length);
  // The call was answered on the first phone, so this one has to stop ringing.
  expect(second.told('SocketCallEvent')).toEqual([{ type: 'stop', rid: call.id }]);
  expect(ann.told('SocketCallEvent')).toEqual([]);
  // A single "connect" and no "disconnect" shows that neither phone has pushed the other off the
  // service.
  for (const phone of [ann, second]) expect(phone.told('SocketManagerState')).toEqual(['connect']);
});

it('does not join the line without a position', async () => {
  const ann = await connected('Ann');
  // Text that is no position and a latitude of 0 both count as having none. The third case has a
  // usable position, and flying mode does not keep the member from joining.
  const places: [stored: string, flying: boolean, answer: object][] = [
    ['no position', false, { code: 'NO_LOCATION' }],
    ['{"latitude":0,"longitude":121.5}', false, { code: 'NO_LOCATION' }],
    ['{"latitude":25,"longitude":121.5}', true, { success: true }],
  ];
  for (const [stored, flying, answer] of places) {
    localStorage.setItem('LOCATION_KEY', stored);
    ann.user.isFlyingMode = async () => flying;
    expect(await join(ann)).toMatchObject(answer);
  }
  // The stored latitude and longitude of the last case have become lat and lon.
  expect(ann.user.matchLocation).toEqual({ lat: 25, lon: 121.5 });

  // The permission was given since.
  localStorage.removeItem('LOCATION_KEY');
  const coords = { latitude: 52.5, longitude: 13.4 };
  const geolocation = { getCurrentPosition: (found: (at: object) => void) => found({ coords }) };
  Object.assign(globalThis, { navigator: { geolocation } });
  expect(await join(ann)).toMatchObject({ success: true });
  expect(ann.user.matchLocation).toEqual({ lat: 52.5, lon: 13.4 });
});

it('tries a decision four times', async () => {
  const ann = await connected('Ann');
  let attempts = 0;
  const failed = new Promise((failed) => {
    // Replacing the method works because decidePromise calls decide on the manager object for each
    // attempt.
    ann.socket.decide = (_mate, _action, done) => {
      attempts += 1;
      done?.(false);
    };
    ann.socket.decidePromise(1, 'yes', failed);
  });
  // The counter runs 4, 3, 2, 1. The first three failures each lead to another attempt after a
  // pause, and the fourth calls failed with false.
  expect([await failed, attempts]).toEqual([false, 4]);
});

it('says yes for the member with the next connection', async () => {
  const [ann, bob] = [await connected('Ann'), await connected('Bob')];
  const { decisions, id } = service.world.mates.create(ann.member, bob.member);
  ann.socket.disconnect();
  // Asked while disconnected: after each timeout the manager sends the yes again, until an answer
  // comes.
  const heard = new Promise<void>((done) => ann.socket.agree(id, done));
  ann.socket.connect();
  await heard;
  // An answer without a failure is the only thing that calls heard, so the yes has to be in the
  // world by now.
  expect(decisions.get(ann.member)).toBe(true);
});

it('ends a match for the partner although the connection takes the news with it', async () => {
  const { world, talks, matchSockets } = service;
  const [ann, bob] = [await connected('Ann'), await connected('Bob')];
  const { id } = world.mates.create(ann.member, bob.member);
  // The first call never settles, which stands for an answer that gets lost; later calls run the
  // real method again.
  const lost = jest.spyOn(talks, 'hangUp').mockImplementationOnce(() => new Promise(() => {}));
  ann.socket.hangup({ type: 'shake', mate_id: id, reason: 'stop_match' });
  // The service must have taken the message before the connection closes, or it would be lost on
  // the way instead.
  await until(() => lost.mock.calls.length);
  matchSockets.close(ann.member);
  await until(() => bob.told('hangup')[0]?.id === id);
});

it('opens the line ahead, on which the member is not there before the start', async () => {
  const member = service.world.members.add({ name: 'Ann' });
  const phone = await openPhone(service.origin, member);
  phones.push(phone);
  phone.socket.prepare(member.token, service.origin);
  // There is no event to wait for, since nothing may happen, so the connection just gets some time
  // to open.
  await new Promise((resolve) => setTimeout(resolve, 200));
  // Preparing opens the connection beneath the socket but not the socket itself, so the service
  // does not know the member yet.
  expect([service.matchSockets.has(member), phone.socket.isConnected()]).toEqual([false, false]);
  // With the same token and address as before, start takes over the prepared socket instead of
  // making another.
  await phone.socket.start(member.token, service.origin);
  await until(() => phone.told('SocketManagerState').includes('connect'));
  expect(service.matchSockets.has(member)).toBe(true);
});
