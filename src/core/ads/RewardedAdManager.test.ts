/*
 * Tests the one shared manager against a mocked network. Its fetched videos outlive each test, so
 * the tests count loads from a known point and use different units.
 */
import { Strings } from '@/i18n/Strings';
import { rewardedVideos } from '@/platform/ads';
import { setUMPConsentInformation } from '../session/stored';
import { RewardedAdManager, VideoUnit } from './RewardedAdManager';

jest.mock('@/platform/ads', () => ({ rewardedVideos: { load: jest.fn(), show: jest.fn() } }));

const network = jest.mocked(rewardedVideos);
const ads = RewardedAdManager.sharedInstance();
const plays = () => network.show.mock.calls.length;

beforeEach(async () => {
  jest.resetAllMocks();
  network.load.mockResolvedValue();
  network.show.mockResolvedValue(true);
  // Consent is stored anew each time, as a fetch fails before loading without it.
  await setUMPConsentInformation(true);
});

it('rewards the press that has opened the video, and no other', async () => {
  let end = (_isEarned: boolean) => {};
  // A promise left open keeps the first video playing while the second press comes.
  network.show.mockReturnValueOnce(new Promise((resolve) => (end = resolve)));
  const first = ads.show();
  expect(await ads.show(VideoUnit.FreeCans)).toBe(false);
  end(true);
  expect(await first).toBe(true);
  expect(plays()).toBe(1);
  network.show.mockResolvedValueOnce(false);
  expect(await ads.show()).toBe(false);
});

it('fetches again what has failed, is used up or too old', async () => {
  jest.useFakeTimers();
  // The first failure meets the press itself, the second the fetch that `show` starts when it
  // ends. Both entries are dropped, so the next press loads again.
  network.load.mockRejectedValueOnce(new Error('no-fill')).mockRejectedValueOnce(new Error());
  await expect(ads.show(VideoUnit.FreeCans)).rejects.toThrow(Strings.noVideo);
  await jest.advanceTimersByTimeAsync(0);
  expect(await ads.show(VideoUnit.FreeCans)).toBe(true);
  await jest.advanceTimersByTimeAsync(0);
  const before = network.load.mock.calls.length;
  await ads.prepare(VideoUnit.FreeCans);
  expect(network.load).toHaveBeenCalledTimes(before);
  // One hour is past the 50 minutes for which a fetched video counts as fresh.
  await jest.advanceTimersByTimeAsync(3_600_000);
  await ads.prepare(VideoUnit.FreeCans);
  expect(network.load).toHaveBeenCalledTimes(before + 1);
  jest.useRealTimers();
});
