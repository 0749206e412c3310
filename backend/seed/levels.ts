/*
 * Fills the book with past likes: one entry for each member with a level who isn't a resident, and
 * one a month for each contracted host.
 */
import { DAY } from '@/core/time/units';
import { vipStages } from '../world/levels';
import type { World } from '../world/World';
import { beginOfMonth } from '../world/workDays';

const MONTHS = 4;
const LIKES = 1_100_000;

/** The likes behind the levels of members, and in each month of hosts under contract. */
export function rememberLikes({ book, clock, members, residents }: World): void {
  const now = clock.now();
  for (const from of members.all) {
    const stage = vipStages[from.vip_badge_level] ?? 0;
    // A fifth above the stage, so a stage of 1000 gives 1200 likes.
    if (stage > 0 && !residents.has(from))
      book.write({ work: 'stream', from, likes: Math.round(stage * 1.2) });
  }
  for (const to of members.all.filter(({ is_contracted }) => is_contracted))
    for (let month = 0; month < MONTHS; month += 1) {
      // Early in the current month, its tenth day is still ahead, so the time is capped at now.
      const at = Math.min(now, beginOfMonth(now, to, -month) + 10 * DAY);
      book.write({ work: 'stream', to, likes: LIKES, at });
    }
}
