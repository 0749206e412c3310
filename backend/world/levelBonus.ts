import { DAY } from '@/core/time/units';
import type { Line } from './Book';
import type { Member } from './Member';
import { isAmateur, sum } from './Payouts';
import { QUARTER } from './spans';
import { streamerInfo } from './streamerLevel';
import type { World } from './World';
import { beginOfMonth } from './workDays';

/** When the month's bonus is paid: on the second day of the next month. */
const BONUS_AFTER = DAY;
/** For each level, of what a host's streams bring. */
const SHARE = 1 / 20;

/** Whether it was earned on air. */
export const isStreamed = ({ work }: Pick<Line, 'work'>): boolean =>
  work === 'stream' || work === 'guard';

/** What a host has earned in the month of a moment in certain ways. */
function earnedIn(world: World, host: Member, at: number, counts: (line: Line) => boolean) {
  const [since, until] = [beginOfMonth(at, host), beginOfMonth(at, host, 1)];
  return sum(
    world.book
      .earnedBy(host)
      .filter((line) => since <= line.at && line.at < until && counts(line))
      .map(({ catnip }) => catnip),
  );
}

const bonusFor = (world: World, host: Member, at: number): number =>
  Math.round(
    earnedIn(world, host, at, isStreamed) * streamerInfo(world, host, at).streamer_level * SHARE,
  );

/** What the host's level adds to the month of a moment: what was paid or, before that, what it would be now. */
export function levelBonus(world: World, host: Member, at: number): number {
  const end = beginOfMonth(at, host, 1);
  return end + BONUS_AFTER > world.clock.now()
    ? bonusFor(world, host, at)
    : earnedIn(world, host, end, ({ work }) => work === 'bonus');
}

/** Pays all hosts under contract for the months whose bonus has fallen due since then, by the clocks where they live. */
export function payBonuses(world: World, since: number): void {
  const { book, clock, members } = world;
  for (const to of members.all.filter((member) => !isAmateur(member))) {
    const next = (month: number) => beginOfMonth(month, to, 1);
    for (
      let month = next(since - BONUS_AFTER);
      month + BONUS_AFTER <= clock.now();
      month = next(month)
    ) {
      const catnip = bonusFor(world, to, month - 1);
      book.write({ work: 'bonus', to, catnip, at: month + BONUS_AFTER });
    }
  }
}

/** Pays a host who leaves for the month that has ended, if its bonus has yet to fall due. */
export function settleBonus(world: World, to: Member): void {
  const now = world.clock.now();
  const begin = beginOfMonth(now, to);
  if (isAmateur(to) || now >= begin + BONUS_AFTER) return;
  world.book.write({ work: 'bonus', to, catnip: bonusFor(world, to, begin - 1) });
}

export function keepBonuses(world: World): void {
  const { clock } = world;
  let paid = clock.now();
  const wait = () =>
    clock.after(QUARTER - (clock.now() % QUARTER), () => {
      payBonuses(world, paid);
      paid = clock.now();
      wait();
    });
  wait();
}
