/*
 * Checks the manager of the partner's live product with a mocked HTTP request and a fake clock:
 * which streams it lets through, how long it keeps them, and how signing in and logging out affect
 * its status. All tests share one manager, so its cache outlives a test; those that need a new
 * answer pass true to renew.
 */
import { ApiClient } from '@/api/ApiClient';
import { forgetSession } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { request } from '@/platform/http';
import { KivoLiveManager } from './KivoLiveManager';

jest.mock('@/platform/http', () => ({ request: jest.fn() }));
jest.mock('@/platform/os', () => ({ isAndroid: false, isIOS: true, os: 'ios' }));

const manager = KivoLiveManager.shareInstance();
const partner = jest.mocked(request);
const answer = (body: object) =>
  partner.mockResolvedValue({ status: 200, body: JSON.stringify(body) });

const streams = (...ids: string[]) => ({
  cells: ids.map((liveStreamID) => ({ stream: { liveStreamID, streamerType: 0 } })),
});

beforeEach(() => {
  jest.useFakeTimers();
  partner.mockClear();
  // The token at hand lets the sign-in skip the registration.
  session.user = Object.assign(new User(), { id: 5, tumoEnabled: true, tumoToken: 'partner' });
});
afterEach(() => jest.useRealTimers());

describe('the hot streams', () => {
  it('are those of people, marked when the streamer comes from this app', async () => {
    // Only 'a' passes: 'b' has another type, the '0' of 'c' is a string and fails the strict
    // comparison, and the last cell has no stream. The mark moves from the cell onto the stream.
    answer({
      cells: [
        { stream: { liveStreamID: 'a', streamerType: 0 }, is_ol: true },
        { stream: { liveStreamID: 'b', streamerType: 1 } },
        { stream: { liveStreamID: 'c', streamerType: '0' } },
        {},
      ],
    });
    await expect(manager.getTumoCell(true)).resolves.toEqual([
      { liveStreamID: 'a', streamerType: 0, is_ol: true },
    ]);
  });

  it('are kept for 299 seconds, and through a failure', async () => {
    answer(streams('old'));
    await manager.getTumoCell(true);
    answer(streams('new'));
    jest.advanceTimersByTime(299_000);
    await expect(manager.getTumoCell()).resolves.toMatchObject([{ liveStreamID: 'old' }]);
    // An answer without cells throws inside the manager, which returns none but leaves the cache
    // and its age alone.
    answer({});
    await expect(manager.getTumoCell(true)).resolves.toEqual([]);
    await expect(manager.getTumoCell()).resolves.toMatchObject([{ liveStreamID: 'old' }]);
    answer(streams('new'));
    // Now the streams are 299 + 1 = 300 seconds old. The limit of five minutes is exclusive, so
    // they are fetched again.
    jest.advanceTimersByTime(1_000);
    await expect(manager.getTumoCell()).resolves.toMatchObject([{ liveStreamID: 'new' }]);
  });

  // Both cases are decided before the cache and the request, so streams kept by an earlier test
  // don't show up either.
  it.each([{ tumoToken: undefined }, { hideTumo: true }])('are none with %j', async (change) => {
    Object.assign(session.user ?? {}, change);
    await expect(manager.getTumoCell(true)).resolves.toEqual([]);
    expect(partner).not.toHaveBeenCalled();
  });
});

it('signs the member in, and out with the session', async () => {
  const { Status } = KivoLiveManager;
  await manager.start();
  expect(manager.getStatus()).toBe(Status.Successful);
  await forgetSession();
  expect(manager.getStatus()).toBe(Status.Initial);
});

it('keeps the last member’s account from the next one', async () => {
  // Replaced at once by the promise's resolve function, so that the test decides when the
  // registration ends.
  let register = (_: { tumo_access_token: string }) => {};
  jest
    .spyOn(ApiClient.sharedInstance(), 'registerKivo')
    .mockReturnValue(new Promise((resolve) => (register = resolve)));
  session.user = Object.assign(new User(), { id: 5, tumoEnabled: true });
  // Not awaited here, as it can't finish before register is called below. By then the logout has
  // replaced the subscriptions, which tells the old sign-in to drop its result.
  const leaving = manager.start();
  await forgetSession();
  const next = Object.assign(new User(), { id: 6 });
  session.user = next;
  register({ tumo_access_token: 'of 5' });
  await leaving;
  expect(next.tumoToken).toBeUndefined();
  expect(manager.getStatus()).toBe(KivoLiveManager.Status.Initial);
});
