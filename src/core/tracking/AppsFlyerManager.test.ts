/*
 * Checks which reports of the kit open a link and how share links are made and reused. The kit and
 * the server are replaced by spies, so the tests feed in reports and count requests.
 */
import { ApiClient } from '@/api/ApiClient';
import { appsFlyer } from '@/platform/trackers';
import { DeepLinkParser } from '../DeepLinkParser';
import { settings } from '../settings';
import { AppsFlyerManager } from './AppsFlyerManager';

const manager = AppsFlyerManager.sharedInstance();

it('opens links that reopen the app, each repeated report once', () => {
  jest.useFakeTimers();
  const start = jest.spyOn(appsFlyer, 'start').mockResolvedValue();
  const open = jest.spyOn(DeepLinkParser, 'parse').mockReturnValue();
  manager.init();
  // Calls the handler that `init` passed to `start` as its second argument, as the kit would.
  const report = (data: object, type = 'onAppOpenAttribution', status = 'success') =>
    start.mock.lastCall?.[1]({ status, type, data });

  report({ link: 'a' }, 'onInstallConversionDataLoaded');
  report({ link: 'a' }, 'onAppOpenAttribution', 'failure');
  expect(open).not.toHaveBeenCalled();

  // af_dp wins over link, so this opens "a". The same link is dropped at 999 ms and opens again at
  // 1000 ms.
  report({ af_dp: 'a', link: 'b' });
  jest.advanceTimersByTime(999);
  report({});
  report({ link: 'a' });
  jest.advanceTimersByTime(1);
  report({ link: 'a' });
  report({ link: 'b' });
  // Data with a `type` is passed on whole, and its repeat is not held back.
  const record = { type: 'tab', tab: 'forum', af_dp: 'b' };
  report(record);
  report(record);
  expect(open.mock.calls.flat()).toEqual(['a', 'a', 'b', record, record]);
  jest.useRealTimers();
});

it('makes one short link for each shared thing, and an empty text where it cannot', async () => {
  const encode = jest
    .spyOn(ApiClient.sharedInstance(), 'encodeAppLink')
    .mockRejectedValueOnce(new Error('offline'))
    .mockImplementation(async ({ path }) => ({ code: path }));
  const link = (path: string) => settings.APP_LINK_URL + path;

  // A failure is not remembered: the second call asks again, and the third reuses its answer,
  // which makes two requests.
  expect(await manager.generateShareLink('streamer', { userId: 5 })).toBe('');
  const streamer = link('pnType=share_streamer%26streamerId=5');
  expect(await manager.generateShareLink('streamer', { userId: 5 })).toBe(streamer);
  expect(await manager.generateShareLink('streamer', { userId: 5 })).toBe(streamer);
  expect(encode).toHaveBeenCalledTimes(2);

  expect(await manager.generateShareLink('profile', { userId: 5 })).toBe(
    link('pnType=share_profile%26userId=5'),
  );
  expect(await manager.generateShareLink('campaign', { campaignUrl: 'http://a/?b=1&c=2' })).toBe(
    link('pnType=live_share_campaign%26campaignUrl=http%3A%2F%2Fa%2F%3Fb%3D1%26c%3D2'),
  );
  expect(await manager.generateShareLink('radio', {})).toBe('');
  // The profile and the campaign add one request each; the radio without details adds none.
  expect(encode).toHaveBeenCalledTimes(4);
});
