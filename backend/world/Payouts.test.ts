/** @jest-environment node */
import { DAY, MINUTE } from '@/core/time/units';
import { forgetMember } from './forgetMember';
import type { Member } from './Member';
import { World } from './World';
import { beginOfMonth, monthBefore, workMonth } from './workDays';

let world: World;
beforeEach(() => {
  world = new World('http://localhost');
});
afterEach(() => world.clock.stop());

const earn = (member: Member, catnip: number, daysAgo: number) =>
  world.book.write({ work: 'stream', to: member, catnip, at: world.clock.now() - daysAgo * DAY });

it('counts the hours after midnight to the evening before', () => {
  const host = { country: 'TW' };
  expect(workMonth(Date.parse('2027-02-01T05:59:59+08:00'), host)).toBe('2027/01');
  expect(workMonth(Date.parse('2027-02-01T06:00:00+08:00'), host)).toBe('2027/02');
  expect(monthBefore(Date.parse('2027-03-31T12:00:00+08:00'), host)).toBe('2027/02');
  expect(monthBefore(Date.parse('2027-01-01T07:00:00+08:00'), host)).toBe('2026/12');
});

it('adds the level’s bonus on the second of the next month, there where a host lives', () => {
  const { book, clock, members } = world;
  const hosts = ['NZ', 'TW', 'US'].map((country) => members.add({ country, is_contracted: true }));
  const middle = beginOfMonth(clock.now(), { country: 'TW' }, 1) + 10 * DAY;
  clock.move(middle - clock.now());
  for (const to of hosts) book.write({ work: 'stream', to, catnip: 1000, likes: 600 });
  const paid = hosts.map((host) => {
    clock.move(beginOfMonth(middle, host, 1) + DAY - clock.now());
    return hosts.map((one) => book.catnipOf(one) - 1000);
  });
  expect(paid).toEqual([
    [50, 0, 0],
    [50, 50, 0],
    [50, 50, 50],
  ]);
});

it('pays a host who leaves on the first day of a month the bonus of the last one, and on a later day none again', () => {
  const { book, clock, members, payouts } = world;
  const leave = (days: number) => {
    const host = members.add({ country: 'TW', is_contracted: true });
    const next = beginOfMonth(clock.now(), host, 1);
    clock.move(next - DAY - clock.now());
    book.write({ work: 'stream', to: host, catnip: 1000, likes: 600 });
    clock.move(next + days * DAY - clock.now());
    forgetMember(world, host);
    return payouts.of(host, 'cash').map(({ amount }) => amount);
  };
  expect([leave(0.5), leave(1.5)]).toEqual([[1050], [1050]]);
});

it('pays cash to hosts under contract, out of what has been checked', () => {
  const { payouts } = world;
  const host = world.members.add({ is_angel: true });
  earn(host, 1500, 8);
  earn(host, 700, 2);
  expect([payouts.balance(host), payouts.pending(host)]).toEqual([1500, 700]);
  for (const cash of [999, 1501]) expect(() => payouts.withdraw(host, cash)).toThrow();
  payouts.withdraw(host, 1500);
  expect(() => payouts.withdraw(host, 1500)).toThrow('balance');
  expect(payouts.balance(host)).toBe(0);
  expect(() => payouts.withdraw(world.members.add(), 1000)).toThrow('contract');
});

it('does not pay again for catnips that became cans before the contract', () => {
  const { payouts } = world;
  const member = world.members.add({ coin: 0 });
  for (const days of [15, 30, 45]) earn(member, 1500, days);
  payouts.exchange(member);
  member.is_contracted = true;
  expect(member.coin + payouts.balance(member)).toBe(4500);
});

it('pays whoever leaves nothing that became cans before it was checked', () => {
  const { book, clock, members, payouts } = world;
  const member = members.add({ country: 'TW' });
  clock.move(beginOfMonth(clock.now(), member, 1) - DAY - clock.now());
  book.write({ work: 'stream', to: member, catnip: 1500 });
  clock.move(2 * DAY);
  payouts.exchange(member);
  member.is_contracted = true;
  book.write({ work: 'stream', to: member, catnip: 7 });
  forgetMember(world, member);
  expect(payouts.of(member, 'cash')).toMatchObject([{ amount: 7 }]);
});

it('changes last month’s catnips into cans once, until this month ends', () => {
  const { payouts } = world;
  const [amateur, late] = [world.members.add({ coin: 0 }), world.members.add()];
  for (const member of [amateur, late]) for (const days of [15, 30, 45]) earn(member, 600, days);
  const cans = payouts.convertible(amateur);
  expect(cans).toBeGreaterThanOrEqual(600);
  payouts.exchange(amateur);
  expect(() => payouts.exchange(amateur)).toThrow('nothing');
  expect(amateur.coin).toBe(cans);
  world.clock.move(62 * DAY);
  expect(() => payouts.exchange(late)).toThrow('nothing');
});

it.each<[('answer' | 'host' | 'member')[]]>([
  [['answer', 'host', 'member']],
  [['host', 'member', 'answer']],
])('lets the member pay for a host’s own call after the last of %s', (order) => {
  const { calls, rooms, clock } = world;
  const member = world.members.add({ coin: 100 });
  const host = world.members.add({ is_angel: true, coin: 0 });
  const room = rooms.create('professional', [member, host], { host });
  const call = calls.place(room, host, member, { price: 20 });
  const steps = {
    answer: () => calls.answer(call, member),
    host: () => calls.enter(call, host),
    member: () => calls.enter(call, member),
  };
  const left = order.map((step) => {
    steps[step]();
    clock.move(1000);
    calls.charge(call);
    return member.coin;
  });
  expect([left, host.coin]).toEqual([[100, 100, 80], 0]);
});

it('lets a coupon pay for the first minutes with each host once', () => {
  const { coupons, calls, rooms, clock } = world;
  const caller = world.members.add({ coin: 100 });
  const host = world.members.add({ is_angel: true });
  const coupon = coupons.give(caller, 2, clock.now() + DAY);
  const next = coupons.give(caller, 2, clock.now() + DAY);
  const room = rooms.create('professional', [caller, host], { host });
  const call = calls.place(room, caller, host, {
    price: 20,
    coupon: coupons.valid(caller, coupon.id, host),
  });
  calls.answer(call, host);
  for (const one of [host, caller]) calls.enter(call, one);
  clock.move(MINUTE);
  calls.charge(call);
  expect(caller.coin).toBe(100);
  clock.move(MINUTE + 1000);
  calls.charge(call);
  expect(caller.coin).toBe(80);
  expect(coupons.valid(caller, coupon.id, host)).toBeUndefined();
  expect(coupons.valid(caller, next.id, host)).toBeUndefined();
  expect(coupons.valid(caller, next.id, world.members.add())).toBe(next);
});
