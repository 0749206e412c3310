/*
 * Runs the loader on fake timers with a configuration and rewards that come late, fail or stay
 * silent, and pins the moment the session turns ready. The imports are types only, so the modules
 * first load inside `start`, after the reset.
 */
import type { EventBus as Bus } from '../EventBus';
import type { loadSession as load } from './readiness';
import type { session as state } from './state';

const after = <T>(seconds: number, value?: T) =>
  new Promise<T | undefined>((resolve) => setTimeout(() => resolve(value), seconds * 1000));
const never = () => new Promise(() => {});

/** Each start is a process of its own. */
function start(config: (bus: typeof Bus) => Promise<unknown>, reward: () => Promise<unknown>) {
  // The loader keeps its promise in a module variable, so without the reset a second case would
  // get the first one's run. Required together afterwards, the three modules share one bus and one
  // session.
  jest.resetModules();
  const { EventBus }: { EventBus: typeof Bus } = require('../EventBus');
  const { loadSession }: { loadSession: typeof load } = require('./readiness');
  const { session }: { session: typeof state } = require('./state');
  loadSession({
    getDefaultConfig: () => config(EventBus),
    getLiveReward: reward,
    getLiveCustomRewardSetting: async () => {},
  }).catch(() => {});
  return session;
}

const arrives = (seconds: number) => async (bus: typeof Bus) => {
  await after(seconds);
  bus.emit('FirebaseConfigIsReady');
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// Rewards at 3.5 s come before the extra second ends at 4; a configuration at 1 s without rewards
// gives 2.
it.each([
  ['rewards have arrived', arrives(3), () => after(3.5), 3.5],
  ['only rewards are late', arrives(1), never, 2],
  [
    'the configuration is skipped',
    async (bus: typeof Bus) => {
      await after(2);
      bus.emit('SkipFirebaseConfig');
      throw new Error('no configuration');
    },
    never,
    2,
  ],
  ['the loader ends without a word', () => after(3), never, 3],
  ['everything is silent', never, never, 5],
])('is ready when %s', async (_, config, reward, seconds) => {
  const session = start(config, reward);
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(session.isFirebaseReady).toBe(false);
  await jest.advanceTimersByTimeAsync(1);
  expect(session.isFirebaseReady).toBe(true);
});

it('gives a member who has signed in meanwhile the badges of a late configuration', async () => {
  // Touches `session` only after a second, when `start` has returned it.
  const session = start(arrives(7), async () => {
    await after(1);
    session.liveReward = { en: { 7: { badge: [{ id: 1, url: 'late.png' }] } } };
  });
  // The five-second limit has passed here, while the configuration comes at seven.
  await jest.advanceTimersByTimeAsync(5_000);
  const { User } = require('@/models/User');
  session.user = Object.assign(new User(), { id: 7, favorLanguages: [1] });
  session.config = {};
  await jest.advanceTimersByTimeAsync(2_000);
  expect(session.config?.radio_campaign_badge).toEqual({ 7: 'late.png' });
});
