import { session } from '@/core/session/state';
import { HOUR } from '@/core/time/units';
import { User } from '@/models/User';
import { storage } from '@/platform/storage';
import { hangupPunishment } from './hangupPunishment';

const { addHangupTimes, clearHangupRecord, getPunishmentTime, minusHangupTimes } = hangupPunishment;
const barred = async () => {
  const until = await getPunishmentTime('normal');
  return until && Math.round((until - Date.now()) / 1000);
};

beforeEach(() => {
  localStorage.clear();
  jest.useFakeTimers({ now: Date.parse('2027-03-01') });
  session.user = Object.assign(new User(), {
    matchPunishmentConfig: { enabled: true, punishment: [0, 60, 300], refresh_cycle: 3600 },
  });
});
afterEach(() => jest.useRealTimers());

it('lets members wait longer each time, and begins anew after a while', async () => {
  const seen = [];
  for (const pause of [0, 0, 0, HOUR / 2, 2 * HOUR]) {
    jest.setSystemTime(Date.now() + pause);
    localStorage.removeItem('PUNISHMENT_TIME_KEY');
    seen.push([await addHangupTimes('normal'), await barred()]);
  }
  expect(seen).toEqual([
    [1, undefined],
    [2, 60],
    [3, 300],
    [4, 300],
    [1, undefined],
  ]);
  expect(await addHangupTimes('group')).toBeUndefined();
});

it('forgets what was reported, a long talk, and damaged records', async () => {
  await addHangupTimes('normal');
  await addHangupTimes('normal');
  await minusHangupTimes('normal');
  expect(await addHangupTimes('normal')).toBe(2);
  clearHangupRecord('normal');
  expect(await addHangupTimes('normal')).toBe(1);
  await storage.set('HANGUP_TIME_KEY', '{broken');
  expect(await addHangupTimes('normal')).toBe(1);
});

it('warns twice on a device', async () => {
  const warned = [];
  for (let count = 0; count < 4; count += 1) {
    await addHangupTimes('normal');
    warned.push(await hangupPunishment.shouldShowHangupHint('normal'));
    warned.push(await hangupPunishment.shouldShowHangupHint('normal'));
  }
  expect(warned).toEqual([false, false, true, false, true, false, false, false]);
});
