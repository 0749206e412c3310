/*
 * Listens to the world's contest events for the residents. An invitation is shown, then accepted
 * if both sides are still free, and a contest that has begun sets off a chain of gifts which ends
 * with it.
 */
import type { Database } from '../../realtime/database/Database';
import { nodeOf } from '../../realtime/live/rooms';
import type { Contest } from '../../world/Contests';
import { mayMeet } from '../../world/meeting';
import { presents } from '../../world/presents';
import type { World } from '../../world/World';
import { give } from './give';

const THINKING_MS = 2_500;
const FAN_MS = 7_000;

/** Residents accept invitations to contests, and give to both hosts. */
export function joinContests(world: World, live: Database): void {
  const { clock, contests, events, residents, streams } = world;

  events.on('contestInvitation', ({ id, from, to }) => {
    if (!residents.has(to.host)) return;
    clock.after(THINKING_MS, () => {
      live.set(`${nodeOf(to)}/pk_invites/${id}/status`, 'display');
      // Asked only now, since either room may have entered another contest during the pause.
      const isFree = !from.endedAt && !contests.of(from) && !contests.of(to);
      if (isFree && mayMeet(world, to.host, from.host)) contests.begin(from, to);
    });
  });

  const cheer = (contest: Contest, turn = 0) => {
    if (contest.isOver || contest.endsAt <= clock.now()) return;
    const fans = [...residents].filter((one) => !streams.of(one));
    const fan = fans[turn % fans.length];
    const stream = contest.streams[turn % 2];
    // One of the first five presents: in contest 7 the turns 0, 1 and 2 take places 2, 0 and 3,
    // while the rooms alternate.
    const present = presents[(turn * 3 + contest.id) % 5];
    if (fan && stream && present) give(world, live, { stream, by: fan, present });
    clock.after(FAN_MS, () => cheer(contest, turn + 1));
  };
  events.on('contest', ({ contest, step }) => {
    if (step === 'begun') cheer(contest);
  });
}
