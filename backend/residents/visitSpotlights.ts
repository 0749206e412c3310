/*
 * Sends residents to a member whose spotlight goes on, one after another over forty minutes. The
 * visitors are picked once, when the event arrives, and each gets a timer that tests the
 * conditions again as it fires.
 */
import { smallTalk } from '../seed/written/smallTalk';
import { mayMeet } from '../world/meeting';
import { suggested } from '../world/suggested';
import type { World } from '../world/World';

/** When one more resident looks at a member in the spotlight. Every other one says hello. */
const VISITS_MS = [5_000, 20_000, 60_000, 180_000, 600_000, 1_200_000, 2_400_000];

export function visitSpotlights(world: World): void {
  const { clock, events, relations, residents, rooms, spotlights } = world;
  events.on('spotlight', ({ member, isOn }) => {
    if (!isOn || residents.has(member)) return;
    const visitors = suggested(world, member).filter((one) => residents.has(one));
    for (const [turn, ms] of VISITS_MS.entries()) {
      const visitor = visitors[turn];
      // With fewer visitors than times, the later turns would find nobody either.
      if (!visitor) return;
      clock.after(ms, () => {
        if (!spotlights.running(member) || !mayMeet(world, visitor, member)) return;
        relations.set('view', visitor, member);
        const talk = smallTalk[visitor.languages[0] ?? 1];
        const message = talk?.hello[turn % talk.hello.length];
        // Odd turns write: after 20 s, 3 minutes and 20 minutes.
        if (turn % 2 && message)
          rooms.write(rooms.befriend(visitor, member), visitor, 'message', { message });
      });
    }
  });
}
