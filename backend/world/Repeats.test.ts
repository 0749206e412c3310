/** @jest-environment node */

import { DAY } from '@/core/time/units';
import { Clock } from './Clock';
import { Refusal } from './Refusal';
import { Repeats } from './Repeats';
import { notThere } from './refusals';

const clock = new Clock();
const setUp = () => {
  const repeats = new Repeats(clock);
  let count = 0;
  const act = () => ({ count: ++count });
  return { repeats, act, count: () => count };
};

it('does once what comes with one key, for a day, and keeps members apart', async () => {
  const { repeats, act } = setUp();
  const both = [repeats.once({ name: 'a' }, 'k', act), repeats.once({ name: 'a' }, 'k', act)];
  expect(await Promise.all(both)).toEqual([{ count: 1 }, { count: 1 }]);
  expect(await repeats.once({ name: 'b' }, 'k', act)).toEqual({ count: 2 });
  clock.move(DAY);
  await repeats.once({ name: 'a' }, 'other', act);
  expect(await repeats.once({ name: 'a' }, 'k', act)).toEqual({ count: 4 });
});

it.each(['short', 'long'.repeat(1_000)])(
  'repeats the answer of then, whatever has changed since (%#)',
  async (text) => {
    const { repeats } = setUp();
    const record = { text, coin: 300 };
    expect(await repeats.once({ name: 'a' }, 'k', () => record)).toEqual({ text, coin: 300 });
    record.coin = 0;
    expect(await repeats.once({ name: 'a' }, 'k', () => record)).toEqual({ text, coin: 300 });
    expect(await repeats.close({ name: 'a' }, 'k')).toEqual({
      done: true,
      answer: { text, coin: 300 },
    });
  },
);

it('carries out nothing that was closed before it came, and tells what has come of the rest', async () => {
  const { repeats, act, count } = setUp();
  expect(await repeats.close({ name: 'a' }, 'late')).toEqual({ done: false });
  await expect(repeats.once({ name: 'a' }, 'late', act)).rejects.toThrow(Refusal);
  const slow = repeats.once({ name: 'a' }, 'slow', async () => act());
  expect(await repeats.close({ name: 'a' }, 'slow')).toEqual({ done: true, answer: { count: 1 } });
  expect(await slow).toEqual({ count: 1 });
  expect(count()).toBe(1);
});

it('may be asked again for what was refused, and not for what broke in the middle', async () => {
  const { repeats, act } = setUp();
  const refuse = () => Promise.reject(notThere());
  const breakOff = () => {
    act();
    throw new Error('fault');
  };
  await expect(repeats.once({ name: 'a' }, 'k', refuse)).rejects.toThrow(Refusal);
  expect(await repeats.once({ name: 'a' }, 'k', act)).toEqual({ count: 1 });
  for (const _ of [1, 2])
    await expect(repeats.once({ name: 'a' }, 'f', breakOff)).rejects.toThrow('fault');
  expect(await repeats.close({ name: 'a' }, 'f')).toEqual({});
  expect(await repeats.once({ name: 'a' }, 'next', act)).toEqual({ count: 3 });
});

it('stands a busy day, and remembers the last thousand writes of each member', async () => {
  const { repeats, act } = setUp();
  const began = performance.now();
  for (let i = 0; i < 200_000; i++)
    await repeats.once({ name: `member ${i % 100}` }, `${i}`, () => ({ i }));
  expect(performance.now() - began).toBeLessThan(20_000);
  expect(await repeats.once({ name: 'member 0' }, '199900', act)).toEqual({ i: 199_900 });
  expect(await repeats.once({ name: 'member 0' }, '0', act)).toEqual({ count: 1 });
});
