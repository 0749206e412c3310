/*
 * Feeds links and attribution records to the parser and compares its two results: the payload kept
 * in storage and the event sent on the bus. The listener stays for the whole run, so its calls and
 * the stored link are cleared before each test. The parser's memory of the last request is not
 * cleared, so neighbouring rows of the table must not ask for the same thing.
 */
import { storage } from '@/platform/storage';
import { Constants } from './Constants';
import { DeepLinkParser, readLinkPath } from './DeepLinkParser';
import { EventBus } from './EventBus';
import { settings } from './settings';

const opened = jest.fn();
EventBus.addListener('OpenNotification', opened);

/**
 * Parsing returns nothing to await, so a timer turn lets the storage write finish before the read.
 * With nothing stored the result is undefined.
 */
const parked = async (...inputs: Parameters<typeof DeepLinkParser.parse>[0][]) => {
  for (const input of inputs) DeepLinkParser.parse(input);
  await new Promise((resolve) => setTimeout(resolve));
  return JSON.parse((await storage.get(Constants.DEEP_LINK_KEY)) ?? 'null')?.additionalData;
};

beforeEach(async () => {
  opened.mockClear();
  await storage.remove(Constants.DEEP_LINK_KEY);
});

const { APP_LINK_URL } = settings;

it.each([
  [
    { type: 'livestream', shareId: 's1' },
    { pnType: 'radio_share_live', share_id: 's1' },
  ],
  [{ type: 'livestream' }, undefined],
  [
    { type: 'liveCampaign', campaignUrl: 'http://a' },
    { pnType: 'live_share_campaign', campaignUrl: 'http://a' },
  ],
  [{ type: 'liveCampaign' }, undefined],
  [{ type: 'streamer' }, { pnType: 'share_streamer' }],
  [
    { type: 'profile', userId: '5' },
    { pnType: 'share_profile', userId: '5' },
  ],
  [
    { type: 'tab', tab: 'forum' },
    { pnType: 'tab', tab: 'forum' },
  ],
  [{ type: 'other' }, undefined],
  [`${APP_LINK_URL}Xy7Q`, { code: 'Xy7Q' }],
  [`${APP_LINK_URL}Xy7Q?ref=1`, { code: 'Xy7Q?ref=1' }],
  [new URL('/other', APP_LINK_URL).href, { code: new URL('/other', APP_LINK_URL).href }],
  ['orlem://open?tab=forum&action=purchase', { tab: 'forum', action: 'purchase' }],
  ['orlem://open?forum_detail=123&x=1', { forum_detail: '123' }],
  ['orlem://open?tab=a&tab=b', { tab: 'b' }],
  ['orlem://open', {}],
  ['https://elsewhere.example/?tab=a', undefined],
  ['', undefined],
  [null, undefined],
])('%j asks for %j', async (input, data) => {
  expect(await parked(input)).toEqual(data);
  expect(opened.mock.calls).toEqual(data ? [[{ additionalData: data }]] : []);
});

it('opens a link once that the phone and the attribution service both report', async () => {
  // With the clock held, the two reports are 0 ms apart and count as one. At 70,000 the gap is
  // 10,000 ms, beyond the limit of 3,000, so the same link opens again.
  const now = jest.spyOn(performance, 'now').mockReturnValue(60_000);
  const link = `${APP_LINK_URL}Ab1C`;
  await parked(link, link);
  expect(opened).toHaveBeenCalledTimes(1);
  now.mockReturnValue(70_000);
  await parked(link);
  expect(opened).toHaveBeenCalledTimes(2);
  now.mockRestore();
});

it('keeps the last link, and announces also one that it can not keep', async () => {
  expect(await parked('orlem://open?tab=a', 'orlem://open?tab=b')).toEqual({ tab: 'b' });
  opened.mockClear();
  // The event goes out without waiting for the write, so the failed write does not hold it back.
  jest.spyOn(storage, 'set').mockRejectedValueOnce(new Error('full'));
  await parked('orlem://open?tab=c');
  expect(opened).toHaveBeenCalledTimes(1);
});

it('leaves the parameters of a campaign to its address', () => {
  // The later userId wins, and x is dropped because it has no equals sign.
  expect(readLinkPath('pnType=share_profile&userId=42&userId=43&x')).toEqual({
    pnType: 'share_profile',
    userId: '43',
  });
  // An & divides pairs only while no campaignUrl= stands before it, so '&c=2' stays in the
  // address.
  expect(readLinkPath('pnType=live_share_campaign&campaignUrl=https://a/?b=1&c=2')).toEqual({
    pnType: 'live_share_campaign',
    campaignUrl: 'https://a/?b=1&c=2',
  });
});
