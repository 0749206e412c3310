/*
 * Checks how the status is read from a spotlight record and how renewSpotlight treats failures,
 * overlapping requests and a change of user. The records are put into session.user directly or
 * come from the mocked fetchSpotlightConfigInfo.
 */
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { beginSpotlight, getCurrentStatus, getTotalTime, renewSpotlight } from './spotlight';

const at = (ms: number) => new Date(Date.now() + ms).toISOString();
const fetchInfo = jest.spyOn(ApiClient.sharedInstance(), 'fetchSpotlightConfigInfo');

beforeEach(() => {
  jest.useFakeTimers();
  session.user = new User();
  // Also drops queued answers that a test did not use up, which would otherwise be served to the
  // next one.
  fetchInfo.mockReset();
});
afterEach(() => jest.useRealTimers());

// The table is built when the file loads, before beforeEach fakes the clock. The ends therefore
// count from the load: -1 is past by the time a case runs, and 60_000 leaves a minute to get
// there.
it.each([
  ['PendingPurchase', undefined],
  ['PendingPurchase', { enabled: true, end_at: '' }],
  ['Spotlighting', { enabled: true, end_at: at(60_000) }],
  // Members who are not public for a while are not sold another one.
  ['Spotlighting', { enabled: false, end_at: at(60_000) }],
  ['Completed', { enabled: false, end_at: at(-1) }],
  // The service has not said yet that it is over.
  ['PendingPurchase', { enabled: true, end_at: at(-1) }],
] as const)('is %s with %j', (status, record) => {
  if (session.user) session.user.spotlightConfigInfo = record;
  expect(getCurrentStatus()).toBe(status);
});

it('runs from the purchase on, also while the service does not answer', async () => {
  const end_at = at(7_200_000);
  // The attempts fall at 0, 2 and 10 seconds, since the pauses are 2 and 8 seconds. Two fail and
  // the third answers, well within the 61 seconds that the test advances.
  fetchInfo.mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
  fetchInfo.mockResolvedValue({ enabled: true, end_at, minutes: 120 });
  beginSpotlight();
  await jest.advanceTimersByTimeAsync(1_000);
  expect(getCurrentStatus()).toBe('Spotlighting');
  // No answer has come after one second, so the length is still the usual 60 minutes that
  // beginSpotlight worked with.
  expect(getTotalTime()).toBe(60);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(session.user?.spotlightConfigInfo).toMatchObject({ end_at, minutes: 120 });
});

it('takes the newest answer, and none for another member', async () => {
  let answer = (_record: { end_at: string }) => {};
  // Held open until answer is called. renewSpotlight reaches the request without waiting, so the
  // older call takes this promise and the newer one the value queued next.
  fetchInfo.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  fetchInfo.mockResolvedValueOnce({ end_at: 'new' });
  const older = renewSpotlight();
  expect(await renewSpotlight()).toBe(true);
  answer({ end_at: 'old' });
  expect(await older).toBe(false);
  expect(session.user?.spotlightConfigInfo?.end_at).toBe('new');

  fetchInfo.mockResolvedValueOnce({ end_at: 'hers' });
  const late = renewSpotlight();
  // No newer request was made this time. It is the replaced user object alone that makes the late
  // answer count for nothing.
  session.user = new User();
  expect(await late).toBe(false);
  expect(session.user.spotlightConfigInfo).toBeUndefined();
});
