/*
 * Plays calls through step without server, sound or screen, and compares the call's final state
 * and the effects it asked for. A scene is a list of events and of seconds to wait; play opens a
 * call, starts it, feeds it the scene and turns the effects into strings. Because step takes the
 * time as an argument, minutes of talk pass at once. The scenes build on each other: ringing, then
 * talking, then the end by either side. The shared records must not be changed by a test, so
 * variants are made as copies.
 */
import { RoomCall } from '@/models/RoomCall';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import { couponPays } from './billing';
import { CallStatus } from './CallStatus';
import { openCall, type Terms } from './call';
import type { Effect } from './effects';
import { type Happening, type Payload, step } from './step';

/**
 * Pairs each name with its own payload, so a scene with the wrong arguments does not compile.
 */
type Event = { [H in Happening]: [H, ...Payload<H>] }[Happening];
/** An event, or the seconds until the next tick. */
type Scene = readonly (Event | number)[];

/**
 * With all terms off, a test names only those it is about.
 */
const plain: Terms = { isHost: false, ratesCalls: false, makesFriends: false, leavesTexts: false };

/**
 * The fields come last and win over the defaults, also over the other member built from the second
 * argument. Passing a whole record as fields copies it, which keeps the shared one unchanged.
 */
const recordOf = (fields: Partial<RoomCall> = {}, host: Partial<User> = {}): RoomCall =>
  Object.assign(new RoomCall(), {
    id: 7,
    mode: 'normal',
    other: Object.assign(new User(), host),
    call: Object.assign(new RoomHistory(), { id: 3, roomType: 'call' }),
    ...fields,
  });

const friend = recordOf();
const star = recordOf({ mode: 'professional' });
/**
 * The price of 20 a minute is the base of the amounts in the billing tests below.
 */
const host = recordOf({ mode: 'professional' }, { isAngel: true, angelPricePerMin: 20 });

/**
 * With an incoming record the call is one that comes in; without it, the member places the call.
 */
interface Opening {
  terms?: Partial<Terms>;
  incoming?: RoomCall;
}

/** Runs the events. Returns the call's status, and the app's effects. */
function play(scene: Scene, { terms, incoming }: Opening = {}) {
  let now = 0;
  let call = openCall({ ...plain, ...terms }, now, incoming);
  const effects: Effect[] = [];
  const happen = ([happening, ...payload]: Event) => {
    // The cast is needed because the compiler loses the link between name and payload once they
    // are taken apart. Event has already checked it.
    const [next, ...more] = step(call, now, happening, ...(payload as never));
    call = next;
    effects.push(...more);
  };
  happen(['start']);
  for (const part of scene) {
    if (typeof part !== 'number') happen(part);
    else
      for (let second = 0; second < part; second += 1) {
        // The clock counts milliseconds and ticks once a second, so 30 in a scene means thirty
        // ticks. Events between two numbers share the same moment.
        now += 1_000;
        happen(['tick']);
      }
  }
  // Arguments become text: an error reads "tellFailure Error: no", and a room call "withdraw
  // [object Object]".
  const done = effects.map(([name, ...args]) => [name, ...args.map(String)].join(' '));
  return { call, done, last: done.at(-1) };
}

/**
 * The default of 1000 cans also applies when talkingTo passes on an undefined coin.
 */
const placed = (record = friend, coin = 1000): Event => ['placed', record, coin];
const ringing: Scene = [placed()];
/**
 * No second passes here, so waits that follow are counted from the moment of connecting.
 */
const talking: Scene = [placed(), ['signal', 'answer'], ['connected']];
const talkingTo = (record: RoomCall, coin?: number): Scene => [
  placed(record, coin),
  ['signal', 'answer'],
  ['connected'],
];

const { Initial, Connecting, AcceptCall, OnCall, End, OtherIsBusy, MatchDecide, MatchEnd } =
  CallStatus;

it('takes a call as free only where the service says so', () => {
  const paid = (validCallCoupon: boolean) =>
    play([placed(Object.assign(recordOf(host), { validCallCoupon }))]).call.bill.isCouponCall;
  expect([true, false].map(paid)).toEqual([true, false]);
});

it('names the price as soon as the minutes of the coupon are over', () => {
  const onCoupon = Object.assign(recordOf(host), { validCallCoupon: true });
  const charged = (...coins: number[]) => coins.map((coin): Event => ['charged', { coin }]);
  // The charges arrive during the talk, after the bill was opened with 1000 cans.
  const pays = (...scene: Scene) => couponPays(play([...talkingTo(onCoupon), ...scene]).call.bill);
  // A balance that stays at 90 leaves the coupon in force, and so does the first reply, though it
  // is far below 1000. The fall from 90 to 70, the price of one minute, shows that the coupon is
  // used up.
  expect([pays(), pays(...charged(90, 90)), pays(...charged(90, 90, 70, 70))]).toEqual([
    true,
    true,
    false,
  ]);
  // Earnings of 20 reported at second 125 end the coupon too.
  expect(pays(['earned', 125, { earning: 20 }])).toBe(false);
});

describe('a call that the member places', () => {
  // The pairs of rows mark the limits. Ringing lasts through second 39 and ends at 40, and an
  // answer after that is ignored. Once answered, a hang-up from the other side at second 9 is an
  // ordinary end, at second 10 a failed connection, and at 30 the call gives up by itself.
  it.each<[string, Scene, CallStatus, string | undefined, last: string]>([
    ['rings', ringing, Initial, 'ringing', 'place'],
    [
      'is answered',
      [...ringing, ['signal', 'answer']],
      Connecting,
      'acceptAndConnecting',
      'enterVoice',
    ],
    ['connects', talking, OnCall, undefined, 'vibrate'],
    [
      'never connects',
      [...ringing, ['signal', 'answer'], 30],
      End,
      'matchStatusConnectingFail',
      'tell hangup',
    ],
    [
      'is given up there because it does not connect',
      [...ringing, ['signal', 'answer'], 10, ['signal', 'hangup']],
      End,
      'matchStatusConnectingFail',
      'vibrate',
    ],
    [
      'is ended there on the way',
      [...ringing, ['signal', 'answer'], 9, ['signal', 'hangup']],
      End,
      'callStopDail',
      'vibrate',
    ],
    ['is declined', [...ringing, ['signal', 'decline']], End, 'callBeDeclined', 'explain declined'],
    ['meets a busy line', [...ringing, ['signal', 'busy']], End, 'callBusy', 'explain busy'],
    ['rings for 39 seconds', [...ringing, 39], Initial, 'ringing', 'place'],
    ['is not answered', [...ringing, 40], End, 'callNoAnswer', 'explain noAnswer'],
    [
      'is answered too late',
      [...ringing, 40, ['signal', 'answer']],
      End,
      'callNoAnswer',
      'explain noAnswer',
    ],
    ['fails', [['refused', new Error('no')]], End, 'callEnded', 'tellFailure Error: no'],
    [
      'is lost to another call',
      [...talking, ['signal', 'other_connected']],
      OtherIsBusy,
      'otherSideIsBusy',
      'vibrate',
    ],
    [
      'comes back',
      [...talking, ['signal', 'other_incoming'], ['signal', 'other_idle']],
      OnCall,
      undefined,
      'vibrate',
    ],
    [
      'knows no idle',
      [...ringing, ['signal', 'other_idle'], ['signal', 'other_connected']],
      Initial,
      'ringing',
      'place',
    ],
    ['is ended there', [...talking, ['signal', 'hangup']], End, 'callStopDail', 'vibrate'],
    ['loses the other in view', [...talking, ['otherGone', true]], OnCall, undefined, 'vibrate'],
    [
      'loses the other in the background',
      [...talking, ['otherGone', false]],
      End,
      'callStopDail',
      'vibrate',
    ],
  ])('%s', (_, scene, status, line, last) => {
    const played = play(scene);
    expect(played.call).toMatchObject({ status, line });
    // Only the last effect is compared. Where the talk goes on, "vibrate" is still the one from
    // connecting, as a busy or idle line adds no effect.
    expect(played.last).toBe(last);
  });

  it('is silent from the first news on', () => {
    expect(play(ringing).call.isRinging).toBe(true);
    // Even a signal that has no reaction stops the tone, because step quiets the call before it
    // looks the name up.
    expect(play([...ringing, ['signal', 'unheard_of']]).call.isRinging).toBe(false);
  });

  it('is taken back when it was placed after the member had gone', () => {
    // With no record yet, the hang-up just leaves the screen. The record that comes later belongs
    // to a call nobody wants, so placed is the one event a closed call still handles.
    const { done, call } = play([['hangup'], placed()]);
    expect(done).toEqual(['place', 'beFree', 'goBack', 'withdraw [object Object]']);
    expect(call.isClosed).toBe(true);
  });
});

describe('a call that comes in', () => {
  const accepted: Scene = [['accept'], ['mayAnswer', true]];
  // The last column leaves out "record incoming", which the start adds in each row. Repeated and
  // late events are there to show that they add nothing: a second decline, a permission that comes
  // after the call was missed, or a hangup after a stop that already ended the call.
  it.each<[string, Scene, CallStatus, string[]]>([
    [
      'is answered',
      accepted,
      Connecting,
      ['checkAnswer', 'record accept', 'enterVoice', 'tell answer'],
    ],
    [
      'can be answered again after an obstacle',
      [['accept'], ['mayAnswer', false]],
      Initial,
      ['checkAnswer'],
    ],
    ['waits for the permission', [['accept'], ['accept']], AcceptCall, ['checkAnswer']],
    ['rings on when somebody leaves the live room beside it', [['otherGone', false]], Initial, []],
    [
      'is answered while somebody leaves that room, which has yet to close',
      [...accepted, ['otherGone', false]],
      Connecting,
      ['checkAnswer', 'record accept', 'enterVoice', 'tell answer'],
    ],
    [
      'is declined',
      [['decline'], ['decline'], ['leave']],
      Initial,
      [
        'note declined',
        'record decline',
        'count hangup_v2',
        'tell decline',
        'beFree',
        'goBack',
        'tellDeclined',
      ],
    ],
    [
      'is missed, also while the permission is asked for',
      [['accept'], ['signal', 'stop'], ['mayAnswer', true]],
      AcceptCall,
      ['checkAnswer', 'note missedCall', 'count no_answer_v2', 'beFree', 'goBack'],
    ],
    [
      'was given up in the moment of the answer',
      [...accepted, ['connected'], ['signal', 'stop'], ['signal', 'hangup']],
      End,
      [
        'checkAnswer',
        'record accept',
        'enterVoice',
        'tell answer',
        'record connected',
        'reportConnected',
        'reportTalk',
        'vibrate',
        'leaveVoice',
        'beFree',
        'record callEnded',
        'vibrate',
      ],
    ],
  ])('%s', (_, scene, status, expected) => {
    const { call, done } = play(scene, { incoming: friend });
    expect(call.status).toBe(status);
    expect(done).toEqual(['record incoming', ...expected]);
  });
});

describe('the end by the member', () => {
  // Sends hangup and ended twice and then leaves, so an effect that is not guarded against
  // repetition would show up twice.
  const end = (...scene: Scene): Scene => [
    ...scene,
    ['hangup'],
    ['hangup'],
    ['ended'],
    ['ended'],
    ['leave'],
  ];
  const endOf = (scene: Scene, opening?: Opening) => {
    const { done } = play(scene, opening);
    // Cuts off what came before the member's hang-up, whose log entry starts with "record stop" or
    // "record hang". Without such an entry the index would be -1 and only the last effect would
    // remain.
    return done.slice(done.findIndex((effect) => /^record (stop|hang)/.test(effect)));
  };

  it.each<[string, Scene, string[]]>([
    [
      'while it rings',
      end(...ringing),
      ['record stop_dail', 'tellAndEnd stop', 'beFree', 'note callEnded', 'goBack'],
    ],
    [
      'on the way to the channel',
      end(...ringing, ['signal', 'answer']),
      [
        'record stop_connecting',
        'mute',
        'tellAndEnd hangup',
        'leaveVoice',
        'beFree',
        'note callEnded',
        'goBack',
      ],
    ],
    [
      'after 30 seconds',
      end(...talking, 30),
      [
        'record hangup',
        'mute',
        'tellAndEnd hangup',
        'leaveVoice',
        'beFree',
        'note callEnded',
        'thankForCall',
        'goBack',
      ],
    ],
    [
      'after the other one has gone',
      end(...talking, ['signal', 'hangup']),
      ['record hanguped', 'goBack'],
    ],
  ])('%s, happens once', (_, scene, expected) => {
    expect(endOf(scene)).toEqual(expected);
  });

  it('asks friends how it was, and closes behind the answer', () => {
    const rated = endOf(end(...talking), { terms: { ratesCalls: true } });
    // The rating keeps the screen open: goBack comes only from the leave at the end of the scene.
    expect(rated.slice(-2)).toEqual(['rate', 'goBack']);
    // Neither a paid call nor one that never connected is rated, even with the term switched on.
    expect(endOf(end(...talkingTo(star)), { terms: { ratesCalls: true } })).not.toContain('rate');
    expect(endOf(end(...ringing), { terms: { ratesCalls: true } })).not.toContain('rate');
  });
});

it.each<[string, Scene]>([
  ['is declined', [...ringing, ['signal', 'decline']]],
  ['is not answered', [...ringing, 40]],
  ['waits to be rated', [...talking, ['hangup'], ['ended']]],
])('lets others call while its screen tells that it %s', (_, scene) => {
  // The member must be free for other calls before the screen closes, since in these scenes no
  // leave follows.
  expect(play(scene, { terms: { ratesCalls: true } }).done).toContain('beFree');
});

describe('becoming friends after a paid call', () => {
  const terms = { makesFriends: true };
  // Thirty seconds of talk are just enough for the offer; the row with 29 ends as a plain call.
  const ended: Scene = [...talkingTo(star), 30, ['signal', 'hangup']];
  // The offer is still open 30 seconds after the end and over at 31. A result that arrives during
  // a talk is ignored, because decided counts only while the offer is shown or after it. The end
  // of the animation matters only after a success, so a failed match keeps its line.
  it.each<[string, Scene, CallStatus, string | undefined]>([
    ['is offered after 30 seconds', ended, MatchDecide, 'matchStatusDecide'],
    ['not before', [...talkingTo(star), 29, ['signal', 'hangup']], End, 'callStopDail'],
    ['not to friends', [...talking, 30, ['signal', 'hangup']], End, 'callStopDail'],
    ['is open for 30 seconds', [...ended, 30], MatchDecide, 'matchStatusDecide'],
    ['and then over', [...ended, 31], MatchEnd, 'noAnswer'],
    ['fails', [...ended, ['decided', false], ['joySeen']], MatchEnd, 'matchStatusMatchFail'],
    ['succeeds', [...ended, ['decide', true], ['decided', true], ['joySeen']], MatchEnd, undefined],
    ['is not decided by an old match', [...talkingTo(star), ['decided', true]], OnCall, undefined],
  ])('%s', (_, scene, status, line) => {
    expect(play(scene, { terms }).call).toMatchObject({ status, line });
  });

  it('takes one yes, and leaves after a no', () => {
    const yes = play([...ended, ['decide', true], ['decide', true], ['decide', false]], { terms });
    // After the first yes, both the second yes and the later no are dropped.
    expect(yes.done.filter((effect) => effect.startsWith('send'))).toEqual(['sendDecision true']);
    expect(play([...ended, ['decide', false]], { terms }).last).toBe('goBack');
  });
});

describe('a paid call', () => {
  // Compares the beginning only, so effects with arguments are counted too.
  const count = (done: string[], effect: string) =>
    done.filter((one) => one.startsWith(effect)).length;

  it('is charged every five seconds, and never for friends or in public', () => {
    // In 21 seconds there are four full steps of five.
    expect(count(play([...talkingTo(host), 21]).done, 'charge')).toBe(4);
    expect(count(play([...talking, 21]).done, 'charge')).toBe(0);
    // The other member is a host with a price, yet in this mode the talk seconds stay at 0 and
    // nothing can fall due.
    const open = play([...talkingTo(recordOf({ mode: 'peep_free' }, host.other)), 40]);
    expect(open.call.talkSeconds).toBe(0);
  });

  // At 20 a minute, 59 cans already count as low, so 39 brings no second warning. The refill to
  // 500 resets this, and 40 warns again. Once a reply says stop, the call ends and the next reply
  // adds nothing.
  it.each<[string, { coin?: number; stop?: boolean }[], string[]]>([
    ['warns once when the cans run low', [{ coin: 59 }, { coin: 39 }], ['explain lowOnCans']],
    [
      'warns again after a refill',
      [{ coin: 59 }, { coin: 500 }, { coin: 40 }],
      ['explain lowOnCans', 'explain lowOnCans'],
    ],
    [
      'ends when they are used up',
      [{ coin: 0, stop: true }, { coin: 0 }],
      ['explain outOfCans', 'tell hangup'],
    ],
  ])('%s', (_, replies, expected) => {
    const charges = replies.map((reply): Event => ['charged', reply]);
    const { done } = play([...talkingTo(host), ...charges]);
    // Drops effects such as guardCans and vibrate, which are not what these rows are about.
    expect(done.filter((effect) => /^(explain|tell)/.test(effect))).toEqual(expected);
  });

  it('warns callers who began with few cans only after a refill', () => {
    // Opened with 41 cans, the call is low from the start, so 40 and 39 pass silently. After 500,
    // the fall to 38 gives the one warning.
    const charges = [40, 39, 500, 38].map((coin): Event => ['charged', { coin }]);
    expect(count(play([...talkingTo(host, 41), ...charges]).done, 'explain lowOnCans')).toBe(1);
  });

  // Each pair is the second of the talk and the earnings up to then. No earnings are tolerated at
  // second 15 but not at 20, and with a coupon at 120 but not at 125. Later the sum must keep
  // growing: 10 at second 20 and still 10 at 95 ends the call, while 20 at second 90 keeps it
  // going.
  it.each<[string, [second: number, earning: number][], boolean, boolean]>([
    ['earns nothing for 15 seconds', [[15, 0]], false, false],
    ['earns nothing at all', [[20, 0]], false, true],
    ['runs on a coupon', [[120, 0]], true, false],
    ['runs on after the coupon', [[125, 0]], true, true],
    [
      'stands still',
      [
        [20, 10],
        [95, 10],
      ],
      false,
      true,
    ],
    [
      'grows',
      [
        [20, 10],
        [90, 20],
        [95, 20],
      ],
      false,
      false,
    ],
  ])('of a host who %s', (_, earnings, isCoupon, isOver) => {
    const coupon: Scene = [['couponTold', isCoupon]];
    // The second travels in the event itself, so no ticks are needed.
    const news = earnings.map(([second, earning]): Event => ['earned', second, { earning }]);
    const opening = { terms: { isHost: true }, incoming: star };
    const { call } = play(
      [['accept'], ['mayAnswer', true], ['connected'], ...coupon, ...news],
      opening,
    );
    expect(call.isOver).toBe(isOver);
  });

  // The end asks for the earnings once more, at second 61. The reply must still reach the bill
  // although the call is over, which works because the call is not closed yet: 50 becomes 100.
  it('tells a host also of the minute that was paid as the call ended', () => {
    const talk: Scene = [['accept'], ['mayAnswer', true], ['connected'], 61];
    const end: Scene = [
      ['earned', 60, { earning: 50 }],
      ['signal', 'hangup'],
    ];
    const opening = { terms: { isHost: true }, incoming: star };
    const { call, last } = play([...talk, ...end, ['earned', 61, { earning: 100 }]], opening);
    // The late reply adds no effect of its own, so the question stays the last one.
    expect(last).toBe('askEarning 61');
    expect([call.isOver, call.bill.earning]).toEqual([true, 100]);
  });
});

it('tells the server every half minute that the call goes on, however late the clock is read', () => {
  const { done } = play([...talking, 95]);
  // One report on connecting, then one each at 30, 60 and 90 seconds.
  expect(done.filter((effect) => effect === 'reportTalk')).toHaveLength(4);
});

it('leaves the voice channel when the screen is taken away', () => {
  // Whatever comes after close must change nothing, or the call could enter the channel again.
  const { done } = play([...talking, ['close'], ['signal', 'hangup'], ['connected'], ['leave']]);
  expect(done.slice(-2)).toEqual(['leaveVoice', 'beFree']);
});
