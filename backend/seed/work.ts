/*
 * Writes the past of the paid accounts and of one with coupons: evenings on air with presents and
 * calls, then coupons, then payouts. The earnings go into the book before payBonuses is called.
 * Accounts are found by email, and one that is not registered is passed over without an error.
 */
import { DAY, HOUR, MINUTE } from '@/core/time/units';
import { payBonuses } from '../world/levelBonus';
import type { World } from '../world/World';
import { people } from './written/people';

const DAYS = 110;

/** The last months of those who are paid: one takes calls and is paid in cash, one has a contract, one has none. */
export function rememberWork(world: World): void {
  const { book, clock, coupons, members, payouts, streams } = world;
  const now = clock.now();
  const guests = members.all.slice(0, people.length);
  const named = (name: string) =>
    members.all.filter(({ email }) => email === `${name}@orlem.example`);

  for (const [i, host] of ['host', 'king', 'earl'].flatMap(named).entries()) {
    // The gap is two to four days and differs by host: the first one is on air on days 0, 2, 6 and
    // 8.
    for (let day = 0; day < DAYS; day += 2 + ((day + i) % 3)) {
      const at = now - day * DAY - 3 * HOUR;
      const minutes = 25 + ((day * 37 + i * 13) % 130);
      const from = guests[(day * 7 + i) % guests.length];
      streams.remember(host, at, at + minutes * MINUTE);
      const catnip = 40 + ((day * 29) % 90);
      book.write({ work: 'stream', to: host, from, catnip, at: at + MINUTE });
      // Calls are for hosts who take them: on day 6 three minutes at 50 each make 150 catnip.
      if (!host.is_angel || day % 2) continue;
      const talked = 2 + (day % 5);
      const talk = { minutes: talked, catnip: talked * host.angel_price_per_min };
      book.write({ work: 'call', to: host, from, at: at - 2 * HOUR, ...talk });
    }
  }
  // What was earned until the last month was paid with its bonus.
  payBonuses(world, now - DAYS * DAY);
  for (const member of named('coupon')) {
    coupons.give(member, 2, now + 6 * DAY);
    // This one was used yesterday, with the first written person who takes calls; the one before
    // it stays unused.
    const used = coupons.give(member, 2, now + 2 * DAY);
    const usedWith = guests.find(({ is_angel }) => is_angel);
    Object.assign(used, { usedAt: now - DAY, usedWith });
    coupons.give(member, 5, now - DAY);
  }
  for (const member of named('host'))
    for (const [weeks, amount] of [2, 5, 7].map((weeks) => [weeks, 900 + weeks * 60] as const))
      payouts.all.push({ member, as: 'cash', amount, at: now - weeks * 7 * DAY });
  for (const member of named('earl'))
    for (let month = 2; month < 70; month++) {
      // Between 500 and 2199 cans: the payout of two months ago is 846.
      const amount = 500 + ((month * 173) % 1700);
      payouts.all.push({ member, as: 'cans', amount, at: now - month * 30.4 * DAY });
    }
}
