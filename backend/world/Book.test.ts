/** @jest-environment node */
import { DAY, HOUR, MINUTE } from '@/core/time/units';
import { figuresOf, workOf } from '../records/work';
import type { Call } from './Calls';
import { World } from './World';
import { beginOfMonth, workMonth } from './workDays';

/**
 * Both tests share this world, so the second begins with what the first has booked for the host.
 */
const world = new World('http://localhost');
const { book, clock, members, payouts } = world;
const [host, ann, bob] = ['Hal', 'Ann', 'Bob'].map((name) => members.add({ name }));
if (!host || !ann || !bob) throw new Error('Nobody is there');
afterAll(() => clock.stop());

/**
 * Leaving out the time books it now.
 */
const give = (from: typeof ann, catnip: number, at = clock.now()) =>
  book.write({ work: 'stream', to: host, from, catnip, at });

it('answers the same for a time whose sums have grown and for one that is read anew', () => {
  const since = clock.now() - HOUR;
  const like = () => book.write({ work: 'stream', to: host, from: ann, likes: 1 });
  for (const from of [ann, bob]) give(from, 10);
  like();
  // Asked for before the last lines are written: the book keeps these sums and adds each later
  // line that falls into their time.
  const grown = book.between(since);
  // Likes from the same member within a quarter of an hour grow the line that is there instead of
  // adding one.
  like();
  give(bob, 5);
  // A millisecond too early for either passage, but part of the account.
  give(ann, 100, since - 1);
  // Another end makes another passage, so its sums are read from the lines instead of taken from
  // those kept.
  const anew = book.between(since, clock.now() + DAY);
  for (const sums of [grown, anew]) {
    expect(sums.supportersOf(host)).toEqual([
      [bob, 15],
      [ann, 10],
    ]);
    expect([sums.of(host).earned, sums.ranking('given').length]).toEqual([25, 2]);
    expect([sums.of(host).likes, sums.of(ann).liked]).toEqual([2, 2]);
  }
  // 10 + 10 + 5 + 100, whatever the time.
  expect(book.catnipOf(host)).toBe(125);
});

it('forgets who gave what long ago, and still tells hosts what each of their months has brought', () => {
  // Only its identity counts: the three minutes share one call, so they later shrink to a single
  // line of 150 catnip and 3 minutes.
  const call = {} as Call;
  for (let minute = 0; minute < 3; minute += 1) {
    const at = beginOfMonth(clock.now(), host) + minute * MINUTE;
    book.write({ work: 'call', call, to: host, from: ann, catnip: 50, minutes: 1, at });
  }
  for (const from of [ann, bob, ann]) book.write({ work: 'message', to: host, from, catnip: 5 });
  const month = workMonth(clock.now(), host);
  const told = () => {
    const work = workOf(world, host);
    return [figuresOf.call(work, month), figuresOf.catnip(work, month), book.catnipOf(host)];
  };
  const before = told();
  const many = book.earnedBy(host).length;
  // 42 days in all, more than the 40 for which lines are kept whole.
  clock.move(41 * DAY);
  clock.move(DAY);
  expect(told()).toEqual(before);
  expect(book.earnedBy(host).length).toBeLessThan(many);
  expect(payouts.balance(host)).toBe(book.catnipOf(host));
});
