import { DAY } from '@/core/time/units';
import type { Line } from './Book';
import type { Member } from './Member';
import { isAmateur, sum } from './Payouts';
import { beginOf, everyMonth } from './spans';
import { streamerInfo } from './streamerLevel';
import type { World } from './World';

/** It is paid on the second day of the next month. */
export const BONUS_AFTER = DAY;
/** For each level, of what a host's streams bring. */
const SHARE = 1 / 20;

/** Whether it was earned on air. */
export const isStreamed = ({ work }: Pick<Line, 'work'>): boolean =>
  work === 'stream' || work === 'guard';

/** What a host has earned in the month of a moment in certain ways. */
const earnedIn = (world: World, host: Member, at: number, counts: (line: Line) => boolean) =>
  sum(
    world.book
      .earnedBy(host)
      .filter((line) => beginOf.month(line.at) === beginOf.month(at) && counts(line))
      .map(({ catnip }) => catnip),
  );

const bonusFor = (world: World, host: Member, at: number): number =>
  Math.round(
    earnedIn(world, host, at, isStreamed) * streamerInfo(world, host, at).streamer_level * SHARE,
  );

/** What the host's level adds to the month of a moment: what was paid or, before that, what it would be now. */
export function levelBonus(world: World, host: Member, at: number): number {
  const end = beginOf.month(at, 1);
  return end + BONUS_AFTER > world.clock.now()
    ? bonusFor(world, host, at)
    : earnedIn(world, host, end, ({ work }) => work === 'bonus');
}

/** Pays all hosts under contract for the month that ended when this one began. */
export function payBonuses(world: World, month: number): void {
  for (const to of world.members.all.filter((member) => !isAmateur(member)))
    world.book.write({
      work: 'bonus',
      to,
      catnip: bonusFor(world, to, month - 1),
      at: month + BONUS_AFTER,
    });
}

export const keepBonuses = (world: World): void =>
  everyMonth(world.clock, BONUS_AFTER, (month) => payBonuses(world, month));
