/*
 * Runs followTime against a stub database whose service is an hour ahead, and checks that the
 * service clock is right at once and three seconds later.
 */
import { serviceNow } from '@/core/time/serviceClock';
import { HOUR, SECOND } from '@/core/time/units';
import { User } from '@/models/User';
import type { Place } from '../database/Place';
import { followTime } from './followTime';

it.each<[string, (written: number) => Promise<number>]>([
  [
    'the network is slow',
    (written) => new Promise((resolve) => setTimeout(() => resolve(written), 3 * SECOND)),
  ],
  ['nobody may read what was written', () => Promise.reject(new Error('Permission denied'))],
])('knows the time of the service also when %s', async (_, read) => {
  jest.useFakeTimers();
  const service = () => Date.now() + HOUR;
  let written = 0;
  const place = (path: string): object => ({
    child: (...keys: string[]) => place([path, ...keys].join('/')),
    listen(heard: (value: unknown) => void) {
      // "connected" hears true, which starts the asking; other paths hear the offset of one hour.
      heard(path.endsWith('connected') || HOUR);
      return () => {};
    },
    async set() {
      written = service();
    },
    read: () => read(written),
  });
  const stop = followTime(new User(), place('') as Place);
  expect(serviceNow()).toBe(service());
  await jest.advanceTimersByTimeAsync(3 * SECOND);
  // In the slow case the time read is three seconds old by now, so this holds only if the wait is
  // added.
  expect(serviceNow()).toBe(service());
  stop();
  jest.useRealTimers();
});
