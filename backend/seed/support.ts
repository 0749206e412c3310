/*
 * Writes a book entry for about half of all pairs of host and giver among the written people, with
 * time and amount derived from their places in the list.
 */
import { DAY } from '@/core/time/units';
import type { World } from '../world/World';
import { people } from './written/people';

const DAYS = 27;

/** Gifts to hosts in the last weeks: the leader of today need not lead the month. */
export function rememberSupport({ members, book, clock }: World): void {
  const everybody = members.all.slice(0, people.length);
  const hosts = everybody.filter((member) => member.is_streamer || member.is_angel);
  const givers = everybody.filter((member) => !hosts.includes(member));
  hosts.forEach((host, i) => {
    givers.forEach((from, j) => {
      if ((i + j) % 4 > 1) return;
      // Between 0.3 and 26.3 days ago: the first pair gives 40 catnip about seven hours ago.
      const at = clock.now() - (((i * 5 + j * 11) % DAYS) + 0.3) * DAY;
      const catnip = 40 + ((i * 67 + j * 41) % 560);
      const work = host.is_streamer ? 'stream' : 'call';
      book.write({ work, to: host, from, catnip, at, minutes: 5 + ((i + j) % 40) });
    });
  });
}
