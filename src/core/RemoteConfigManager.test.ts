/*
 * Plays several launches of the app in one test: modules are loaded anew for each start, while
 * localStorage lasts until the next test, so a start finds the values of the one before. The
 * native fetch answers at once with `mockFetched`.
 */
import type { RemoteConfigManager as Manager } from './RemoteConfigManager';
import type { session as state } from './session/state';

/**
 * Jest lets a hoisted mock factory use outer variables only when their names begin with `mock`.
 */
const mockReport = jest.fn();
jest.mock('./tracking/EventTracker', () => ({
  EventTracker: class {
    remoteConfig = mockReport;
  },
}));

let mockFetched: Record<string, unknown> | undefined;
jest.mock('./NativeBridge', () => ({
  NativeBridge: {
    initFirebaseRemoteConfig: (_: unknown, answer: (values?: object) => void) =>
      answer(mockFetched),
  },
}));

/** Each start is a process of its own, with what the service answers. */
async function start(spotlight?: unknown) {
  jest.resetModules();
  mockFetched = spotlight === undefined ? undefined : { enable_spotlight: spotlight };
  const { RemoteConfigManager }: { RemoteConfigManager: typeof Manager } =
    require('./RemoteConfigManager');
  const { session }: { session: typeof state } = require('./session/state');
  const manager = RemoteConfigManager.sharedInstance();
  await manager.initFirebaseRemoteConfig();
  const signIn = (id: number) => {
    // The class is required after the reset, so that it comes from the same set of modules as the
    // session.
    session.user = Object.assign(new (require('@/models/User').User)(), { id });
    return manager.checkConfigIsTracked();
  };
  return { signIn, isOn: manager.isSpotlightEnable() };
}

beforeEach(() => localStorage.clear());

// The text '0' is truthy and so replaces a kept '1', while a missing answer leaves it. 'true'
// becomes NaN as a number, which is off.
it.each([
  { answers: [undefined], isOn: false },
  { answers: ['1'], isOn: true },
  { answers: ['1', undefined], isOn: true },
  { answers: ['1', '0'], isOn: false },
  { answers: ['true'], isOn: false },
])('after the answers $answers a flag is on: $isOn', async ({ answers, isOn }) => {
  let last = { isOn: false };
  for (const answer of answers) last = await start(answer);
  expect(last.isOn).toBe(isOn);
});

it('reports the values once for each member and change', async () => {
  const { signIn } = await start('1');
  // Only the first 7 and the 8 report.
  for (const id of [7, 7, 8, 7]) await signIn(id);
  expect(mockReport).toHaveBeenCalledTimes(2);
  await (await start('0')).signIn(7);
  expect(mockReport).toHaveBeenCalledTimes(3);
});
