/*
 * Follows four requests that give way to those of screens, on fake time and with answers that come
 * only when the test ends them.
 */
import { giveWay, goAhead } from './giveWay';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('sends what nobody waits for after the rest, a few at a time, and not for ever behind a slow one', async () => {
  const sent: string[] = [];
  const ends: Record<string, () => void> = {};
  const exchange = (name: string) => {
    sent.push(name);
    return new Promise<void>((resolve) => {
      ends[name] = resolve;
    });
  };
  const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
  const end = (name: string) => {
    ends[name]?.();
    return pass(0);
  };

  goAhead(exchange('screen'));
  for (const name of ['a', 'b', 'c', 'd']) giveWay(() => exchange(name));
  await pass(1);
  expect(sent).toEqual(['screen']);
  // The answer alone frees nothing: the count of requests ahead drops 100 ms later.
  await end('screen');
  expect(sent).toEqual(['screen']);
  await pass(0.1);
  expect(sent.splice(0)).toEqual(['screen', 'a', 'b']);
  goAhead(exchange('next screen'));
  // This frees a place, but the new screen request still holds back `c`.
  await end('a');
  expect(sent.splice(0)).toEqual(['next screen']);
  // Now 5.1 s have passed since they queued, more than the 5 s of patience, so both go although
  // `b` and the screen's request are still open.
  await pass(4);
  expect(sent).toEqual(['c', 'd']);
});
