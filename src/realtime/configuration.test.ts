/*
 * Checks how the configuration and rewards reach the session from published files or the database
 * copy, with both sources mocked and fake timers driving the time limits. The tests depend on
 * their order: the version read by the first stays in the module, so later ones queue no reply for
 * it.
 */
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { Unreached } from '@/platform/SpokenError';
import { getDefaultConfig, getLiveReward } from './configuration';

const mockFiles = jest.fn<Promise<unknown>, [address: string]>();
const mockCopy = jest.fn<Promise<unknown>, []>();
// Jest hoists this above the imports, so the factory can run before `mockFiles` is assigned; the
// inner arrow looks it up only when called.
jest.mock('@/api/ApiClient', () => ({
  ApiClient: {
    sharedInstance: () => ({ fetchDataByEndpoint: (address: string) => mockFiles(address) }),
  },
}));
jest.mock('./database/databases', () => ({
  configurationDatabase: { child: () => ({ read: () => mockCopy() }) },
}));

let told: string[] = [];
for (const name of ['FirebaseConfigIsReady', 'SkipFirebaseConfig'] as const) {
  EventBus.addListener(name, () => told.push(name));
}
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const config = { send_firebase_rtm: true };
const after = <T>(seconds: number, value: T) =>
  new Promise<T>((resolve) => setTimeout(() => resolve(value), seconds * 1000));

it('reads the published files at one version', async () => {
  const badge = { id: 1, url: 'a.png' };
  mockFiles
    .mockResolvedValueOnce({ lastUpdateAt: 42 })
    .mockResolvedValueOnce({ ...config, live_official_ids: [null, 7] });
  // Null and {} drop out of the list, while null in place of a record becomes an empty one.
  mockFiles.mockResolvedValueOnce({ en: { 7: { badge: [null, badge, {}] }, 8: null }, tw: null });
  expect(await getDefaultConfig()).toEqual({ ...config, live_official_ids: [7] });
  expect(await getLiveReward()).toEqual({ en: { 7: { badge: [badge] }, 8: {} }, tw: {} });
  expect(told).toEqual(['FirebaseConfigIsReady']);
  // The first request asks for the version itself and carries the current time, so it is skipped.
  const [, ...versions] = mockFiles.mock.calls.map(([address]) => new URL(address).search);
  expect(versions).toEqual(['?t=42', '?t=42']);
});

it('takes the copy while the file is late, and the file when it comes', async () => {
  const newer = { ...config, live_official_ids: [7] };
  mockFiles.mockReturnValueOnce(after(6, newer));
  mockCopy.mockResolvedValueOnce(config);
  const loading = getDefaultConfig();
  // The file takes 6 s but is awaited for only 3, so the copy comes first and the file replaces it
  // later.
  await jest.advanceTimersByTimeAsync(3_000);
  expect([await loading, session.config]).toEqual([config, config]);
  await jest.advanceTimersByTimeAsync(3_000);
  expect(session.config).toEqual(newer);
});

it('falls back on the database, and never waits for it for ever', async () => {
  // The reads are functions, so each delay starts when the database is asked. An answer after 5.5
  // s misses the limit of 5 s: the skip is told first, the ready event later.
  const cases: [name: string, read: () => Promise<unknown>, at5s: string[], at6s: string[]][] = [
    ['in time', () => after(1, config), ['FirebaseConfigIsReady'], ['FirebaseConfigIsReady']],
    [
      'late',
      () => after(5.5, config),
      ['SkipFirebaseConfig'],
      ['SkipFirebaseConfig', 'FirebaseConfigIsReady'],
    ],
    ['silent', () => new Promise(() => {}), ['SkipFirebaseConfig'], ['SkipFirebaseConfig']],
  ];
  // An error reply fails at once, so the database's 5 s begin without the 3 s for the file.
  mockFiles.mockResolvedValue({ error: 'no such file' });
  for (const [name, read, at5s, at6s] of cases) {
    told = [];
    mockCopy.mockImplementation(read);
    const loading = getDefaultConfig();
    await jest.advanceTimersByTimeAsync(5_000);
    expect([name, await loading, told]).toEqual([
      name,
      name === 'in time' ? config : undefined,
      at5s,
    ]);
    await jest.advanceTimersByTimeAsync(1_000);
    expect([name, told]).toEqual([name, at6s]);
  }
  mockCopy.mockRejectedValue(new Error('refused'));
  await expect(getDefaultConfig()).rejects.toThrow('refused');
  expect(told.at(-1)).toBe('SkipFirebaseConfig');
});

it('loads with the next network what a start without connection lacks', async () => {
  mockFiles.mockRejectedValue(new Unreached());
  mockCopy.mockReturnValue(new Promise(() => {}));
  const loading = getDefaultConfig();
  await jest.advanceTimersByTimeAsync(5_000);
  expect(await loading).toBeUndefined();
  // Values left by earlier tests would hide a missing load.
  session.config = undefined;
  session.liveReward = undefined;
  dispatchEvent(new Event('online'));
  await jest.advanceTimersByTimeAsync(5_000);
  expect(session.config).toBeUndefined();

  mockFiles.mockImplementation(async (address) =>
    address.includes('reward') ? { en: {} } : config,
  );
  // The failed retry has registered for the next return, so a second event loads everything.
  dispatchEvent(new Event('online'));
  await jest.advanceTimersByTimeAsync(0);
  expect([session.config, session.liveReward]).toEqual([config, { en: {} }]);
});
