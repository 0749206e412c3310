/** @jest-environment node */
import { HOUR } from '@/core/time/units';
import { World } from './World';
import { refillWaves, spendWave } from './waves';

it('makes up for sent waves with each day, and 24 hours after the last free one', () => {
  const world = new World('http://localhost');
  const { clock, days, members } = world;
  const me = members.add();
  const send = (count: number) => {
    for (let i = 0; i < count; i += 1) spendWave(world, me);
  };
  const left = () => {
    refillWaves(world, me);
    return me.likes_count;
  };
  const waitForMidnight = () => clock.move(days.today(me).until - clock.now());
  expect(left()).toBe(10);
  send(9);
  expect(left()).toBe(1);
  waitForMidnight();
  expect(left()).toBe(10);
  clock.move(HOUR);
  // The last wave goes an hour into the day, so the next midnight comes after 23 hours and brings
  // nothing yet.
  send(10);
  waitForMidnight();
  expect(left()).toBe(0);
  // More were bought, and sent.
  me.likes_count = 5;
  // Reaching zero again keeps the first waves_spent_at. Half an hour past midnight is therefore
  // still too early, and an hour and a half is enough.
  send(5);
  clock.move(HOUR / 2);
  expect(left()).toBe(0);
  clock.move(HOUR);
  expect(left()).toBe(10);
  clock.stop();
});
