import type { ApiRequest, Handler } from '../http/ApiRequest';
import type { Router } from '../http/Router';
import type { Connections } from '../realtime/Connections';
import type { MatchLine } from '../realtime/match/MatchLine';
import { ownRecord } from '../records/member';
import { giveEnvelope } from '../world/envelopes';
import type { World } from '../world/World';
import type { Fault, Faults } from './Faults';

interface Steered {
  readonly faults: Faults;
  readonly line: MatchLine;
  readonly matchSockets: Connections;
  readonly refuseWrite: (place: string) => void;
}

/**
 * Commands with which tests steer the world: `POST /control/<command>` with a JSON body.
 * They stand open only to this machine, and only when the backend was started for it.
 */
const commands = ({
  faults,
  line,
  matchSockets,
  refuseWrite,
}: Steered): Record<string, Handler> => ({
  /** The member whom `id` names, or who has `email`; the reply holds the token. */
  token: (request) => ownRecord(request.world, memberIn(request)),
  /** Sets any `fields` of the member's record. */
  set: (request) => Object.assign(memberIn(request), request.input.fields.fields),
  /** A new member with the given `fields`. */
  add: ({ world, input }) => world.members.add(Object(input.fields.fields)),
  /** Everybody's id and name. */
  members: ({ world }) =>
    world.members.all.map((member) => ({
      id: member.id,
      name: member.name,
      email: member.email,
      resident: world.residents.has(member),
    })),

  /** Moves the service's time forward by `seconds`. */
  clock: ({ world, number }) => {
    world.clock.move(number('seconds') * 1000);
    return { now: world.clock.text() };
  },
  /** A resident meets a member who waits alone for a match after so many `seconds`; without them, never. */
  residents: ({ world, has, number }) => {
    world.loneWaitMs = has('seconds') ? number('seconds') * 1000 : Number.POSITIVE_INFINITY;
  },
  /** Residents write nothing more in live rooms, and look in on no host who waits. */
  silence: ({ world }) => {
    world.residentsTalk = false;
  },
  /** From now on contests between hosts last so many `seconds`. */
  contests: ({ world, number }) => {
    world.contests.lengthMs = number('seconds') * 1000;
  },
  /** From now on each video that brings a reward lasts so many `seconds`. */
  videos: ({ world, number }) => {
    world.videos.seconds = number('seconds');
  },
  /** The country that the device's address is said to be in. */
  country: ({ world, text }) => {
    world.country = text('country') || undefined;
  },

  /** Switches experiments: "1" is on. */
  flags: ({ world, input }) => Object.assign(world.flags, input.fields),

  /** A monster comes to the live rooms of a `language`. With an `id`, that one has only so much `health` from now. */
  monster: ({ world: { monsters }, input, has, number }) => {
    if (has('id')) monsters.hurt(monsters.withId(number('id')), number('health'));
    else return { id: monsters.send(number('language'), input.fields).id };
  },

  /** Breaks a route or a socket: see `Fault`. */
  fault: ({ input }) => faults.set(input.fields as unknown as Fault),
  /** Mends `route`, or all. */
  mend: ({ text }) => faults.lift(text('route') || undefined),
  /** The realtime database refuses the next write at `place`, such as "radio_user_custom_reward", or below it. */
  refuse: ({ text }) => void refuseWrite(text('place')),
  /** The match server closes its connection with the member `id`, whose devices may come back at once. */
  disconnect: ({ member }) => matchSockets.close(member('id')),
  /** The match server forgets that the member `id` waits in line; without one, all who wait and all matches. */
  forget: ({ world, has, member }) => {
    for (const one of has('id') ? [member('id')] : world.members.all) line.leave(one);
    if (!has('id')) world.mates.all.length = 0;
  },

  /** Lets the member `id` do something to the member `to`. */
  act: ({ world, member, text }) => {
    const acts = actions[text('action')];
    if (!acts) throw new Error(`Nobody can ${text('action')}`);
    // A call has an id, by which the callee's phone is rung.
    const { id } = Object(acts(world, member('id'), member('to'), text('text')));
    return { id };
  },

  /** The reports to trackers and call records. */
  analytics: ({ world }) => ({ events: world.analytics.all, steps: world.steps.all }),
  /** Which offers members were shown, and whether they took them. */
  offers: ({ world }) =>
    world.answeredOffers.all.map(({ member, ...offer }) => ({ ...offer, id: member.id })),
  /** Gives a member pictures, the main one first, each of them reviewed as `reviews` says. */
  pictures: (request) => {
    const { files } = request.world;
    const [profile_picture, ...profile_pictures] = request
      .list('reviews')
      .map((review_status, i) =>
        Object.assign(files.picture(`/pictures/scene/${scenes[i]}.webp`), { review_status }),
      );
    return Object.assign(memberIn(request), { profile_picture, profile_pictures });
  },
  mails: ({ world }) => world.mails.all,
  /** The one-time codes that were sent, by phone number. */
  codes: ({ world }) => Object.fromEntries(world.accounts.codes),
});

const scenes = ['sunrise', 'cat', 'bicycle', 'deciduous-tree', 'hot-beverage', 'sailboat'];

type Member = ApiRequest['me'];

const memberIn = ({ world, has, member, text }: ApiRequest): Member => {
  const found = has('email')
    ? world.members.all.find(({ email }) => email === text('email'))
    : member('id');
  if (!found) throw new Error(`Nobody has the address ${text('email')}`);
  return found;
};

const actions: Record<string, (world: World, by: Member, to: Member, text: string) => unknown> = {
  message: (world, by, to, message) =>
    world.rooms.write(world.rooms.befriend(by, to), by, 'message', { message }),
  call: (world, by, to) => world.calls.place(world.rooms.befriend(by, to), by, to),
  answer: (world, by) => {
    const call = world.calls.current(by);
    if (call) world.calls.answer(call, by);
  },
  hangup: (world, by) => {
    const call = world.calls.current(by);
    if (call) world.calls.end(call, by, call.answeredAt ? 'hangup' : 'stop');
  },
  /** A match of the two ends as a friendship. */
  match(world, by, to) {
    const mate = world.mates.create(by, to);
    for (const member of mate.members) world.mates.decide(mate, member, true);
  },
  like: (world, by, to) => world.relations.set('like', by, to),
  follow: (world, by, to) => world.relations.set('follow', by, to),
  /** Puts so many cans into the live room of the other. */
  envelope(world, by, host, cans) {
    const stream = world.streams.of(host);
    if (stream) giveEnvelope(world, stream, by, Number(cans));
  },
  befriend: (world, by, to) => world.friendRequests.send(by, to),
  block: (world, by, to) => world.relations.set('block', by, to),
  unblock: (world, by, to) => world.relations.set('block', by, to, false),
};

export function controlRoutes(router: Router, steered: Steered): void {
  for (const [command, handle] of Object.entries(commands(steered))) {
    router.add('POST', `/control/${command}`, handle);
  }
}
