/*
 * Connects one member's match socket to the world: each event becomes a call on the waiting line,
 * the talks of matched pairs, the mates or the phone calls. These objects and the quiz map come
 * from outside and are handed in per socket, so what one device does can be seen by its partner's
 * handlers. A disconnect ends nothing at once but leaves time for the device to return.
 */
import type { Socket } from 'socket.io';
import { callRecord } from '../../records/call';
import { answerMatch } from '../../world/answerMatch';
import { knownPlace, type Place } from '../../world/distance';
import type { Mate } from '../../world/Mates';
import type { Member } from '../../world/Member';
import { isBanned, mayMeet } from '../../world/meeting';
import type { World } from '../../world/World';
import { type Connections, deviceOf } from '../Connections';
import { handle } from '../handle';
import type { MatchLine } from './MatchLine';
import type { MatchTalks } from './MatchTalks';

/** How long a resident thinks about becoming friends. */
const THINKING_MS = 1_500;
const BLOCKED = 2;
/** How long a phone rings for a device that has lost its connection. */
const SILENCE_MS = 15_000;

interface Service {
  readonly world: World;
  readonly line: MatchLine;
  readonly talks: MatchTalks;
  readonly connections: Connections;
  /** Who has handed in the quiz of a match. */
  readonly quizzes: Map<Mate, Set<Member>>;
}

/**
 * Takes both signs and the limits themselves: for 90, -90 passes and 90.5 does not. NaN fails
 * every comparison and is refused, as is a number sent as a string.
 */
const isWithin = (value: unknown, end: number): value is number =>
  typeof value === 'number' && Math.abs(value) <= end;

const sentPlace = (lat: unknown, lon: unknown): Place | undefined =>
  isWithin(lat, 90) && isWithin(lon, 180) ? { lat, lon } : undefined;

/** Answers what one member's device asks of the match server. */
export function serveMatch(
  socket: Socket,
  member: Member,
  { world, line, talks, connections, quizzes }: Service,
): void {
  const { mates, calls, residents, clock } = world;
  const mateOf = (id: unknown) => mates.of(member, id);

  handle(socket, member, {
    join: ({ lat, lon, flying_mode }) => {
      if (isBanned(member)) return { success: false, type: BLOCKED };
      line.join(member, socket, {
        place: sentPlace(lat, lon) ?? knownPlace(member),
        isElsewhere: flying_mode === true,
      });
      return { success: true, canFast: true };
    },
    leave: () => line.leave(member, socket),
    fast_lineup: () => line.hurry(member),
    activate_bkg_waiting: () => line.stayInBackground(member),
    // Object() turns a missing or null answer into an empty object, so reading it cannot throw.
    // The search is widened only after a literal true.
    confirm_radar_dialog: ({ adjust_filter }) => ({
      success: Object(adjust_filter).adjust_filter === true && line.widen(member),
    }),

    decide: ({ mate_id, action }) => {
      const mate = mateOf(mate_id);
      const partner = mates.other(mate, member);
      const isYes = action === 'yes';
      answerMatch(world, mate, { by: member, isYes });
      if (isYes && residents.has(partner))
        clock.after(THINKING_MS, () => {
          // Asked again after the 1.5 seconds, as the two may have stopped being allowed to meet
          // in between.
          if (mayMeet(world, partner, member)) mates.decide(mate, partner, true);
        });
    },
    check_online: ({ mate_id }) => {
      const mate = mateOf(mate_id);
      // Comes before the check, so that the partner's own check finds this member's present
      // connection. For another match than the latest, it also ends the earlier one.
      talks.hear(member, mate, socket);
      return { leave: talks.isLeft(mate, member) };
    },
    join_room: ({ mateId }) => talks.begin(member, mateOf(mateId), socket),
    stop_connecting: ({ mate_id }) => talks.end(mateOf(mate_id), member),
    hangup: ({ mate_id }) => talks.hangUp(mateOf(mate_id), member),
    // The quiz of a match goes by the match's own id.
    challenge: ({ challenge_id }) => {
      const mate = mateOf(challenge_id);
      // A set, so handing in twice counts once. Residents need not hand in: beside one, the first
      // quiz completes the match, while two other members get their result with the second.
      const done = quizzes.get(mate) ?? new Set();
      quizzes.set(mate, done.add(member));
      if (!mate.members.every((other) => done.has(other) || residents.has(other))) return;
      for (const other of mate.members) {
        const result = { waiting: false, success: true };
        connections.push(other, 'challenge', { success: true, mate_id: mate.id, result });
      }
    },

    join_app: () => {
      world.see(member);
      talks.start(member, socket);
    },
    has_call: () => {
      const call = calls.current(member);
      // The caller, and a callee who has answered, are told that there is no call.
      const isRinging = call?.callee === member && !call.answeredAt;
      return isRinging
        ? { exist: true, room_call: callRecord(world, call, member) }
        : { exist: false };
    },

    disconnect: () => {
      line.lose(member, socket);
      talks.lose(member, socket);
      const device = deviceOf(socket);
      clock.after(SILENCE_MS, () => {
        // Looks for the device, not for this socket: a new connection of the same device keeps the
        // call going.
        if (!connections.hasDevice(member, device)) calls.giveUp(member, device);
      });
    },
  });
  line.comeBack(member, socket);
}
