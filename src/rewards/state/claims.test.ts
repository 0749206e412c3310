/*
 * Checks how earnByVideo pairs videos with claims, with the ad manager's show replaced by a mock.
 * The steps share the key 'cans' and build on each other, since the owed reward outlives a call.
 */
import { RewardedAdManager } from '@/core/ads/RewardedAdManager';
import { earnByVideo } from './claims';

const show = jest.spyOn(RewardedAdManager.sharedInstance(), 'show');

it('claims once for each video that was watched, and asks for no second one when the claim has failed', async () => {
  const claim = jest.fn(async () => {});
  show.mockResolvedValue(false);
  expect(await earnByVideo('cans', 'unit', claim)).toBe(false);
  expect(claim).not.toHaveBeenCalled();

  show.mockResolvedValue(true);
  claim.mockRejectedValueOnce(new Error('offline'));
  await expect(earnByVideo('cans', 'unit', claim)).rejects.toThrow('offline');
  show.mockClear();
  expect(await earnByVideo('cans', 'unit', claim)).toBe(true);
  expect(show).not.toHaveBeenCalled();
  expect(await earnByVideo('cans', 'unit', claim)).toBe(true);
  expect(show).toHaveBeenCalledTimes(1);
  // The three are the failed claim, its repetition without a video, and the one after the second
  // video. The video that was closed early adds none.
  expect(claim).toHaveBeenCalledTimes(3);
});
