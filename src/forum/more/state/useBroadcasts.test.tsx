import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import { MINUTE } from '@/core/time/units';
import { loadStrings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { useBroadcasts } from './useBroadcasts';

jest.mock('@/platform/alerts');
jest.mock('@/ui/dialogs/catalog/catalog');

const WORDS = 'Good night, trams!';

const client = ApiClient.sharedInstance();
const send = jest.spyOn(client, 'sendForumBroadcast');
const list = jest.spyOn(client, 'fetchForumBroadcastList');
const balance = jest.spyOn(client, 'fetchCoin').mockResolvedValue(400);

/** The dialog with its field: `send`, and the text to begin with. */
const field = jest.fn<void, [Navigator, (text: string) => void, string?]>();

beforeAll(() => loadStrings('en'));

const broadcast = (minutesAgo: number): ArticleJson => ({
  id: 5,
  user: { id: 7 },
  title: WORDS,
  created_at: new Date(Date.now() - minutesAgo * MINUTE).toISOString(),
});
const lost = new TypeError('Network request failed');

beforeEach(() => {
  const member = { id: 7, coin: 500, forumPhoneVerified: true, megaphoneConfig: { price: 100 } };
  session.user = Object.assign(new User(), member);
  jest.mocked(catalog).mockResolvedValue({ broadcastDialog: field } as never);
  send.mockReset().mockResolvedValue({});
});

const onSent = jest.fn();
const open = () =>
  renderHook(() => useBroadcasts({ navigator: {} as Navigator, track: () => {}, onSent }));

it.each([
  ['whose answer was lost is paid for once', lost, [broadcast(0)], 1],
  ['that never arrived is sent again', lost, [], 2],
  ['is not taken for that of yesterday', lost, [broadcast(24 * 60)], 2],
  ['that was refused is sent again', new ServerError({ message: 'No' }), [broadcast(0)], 2],
])('a broadcast %s', async (_, failure, listed, times) => {
  send.mockRejectedValueOnce(failure);
  // At first the list can't be loaded either.
  list.mockReset().mockRejectedValueOnce(lost).mockResolvedValue(listed);
  onSent.mockClear();
  const { result, unmount } = open();
  await act(() => result.current.open());
  await act(async () => field.mock.lastCall?.[1](WORDS));
  expect(onSent).not.toHaveBeenCalled();
  const [, , buttons] = jest.mocked(alert).mock.lastCall ?? [];
  await act(async () => buttons?.[0]?.onPress?.());
  // The field still has the text.
  expect(field.mock.lastCall?.[2]).toBe(WORDS);

  unmount();
  const { result: later } = open();
  await act(() => later.current.open());
  await act(async () => field.mock.lastCall?.[1](WORDS));
  expect(send).toHaveBeenCalledTimes(times);
  expect(onSent).toHaveBeenCalledTimes(1);
});

it('keeps the words of whoever has to buy cans first', async () => {
  send.mockRejectedValueOnce(new ServerError({ message: 'No' }));
  balance.mockResolvedValueOnce(20);
  const { result } = open();
  await act(() => result.current.open());
  await act(async () => field.mock.lastCall?.[1](WORDS));
  const [, , buttons] = jest.mocked(alert).mock.lastCall ?? [];
  field.mockClear();
  await act(async () => buttons?.[1]?.onPress?.());
  expect(field).not.toHaveBeenCalled();
  await act(() => result.current.open());
  expect(field.mock.lastCall?.[2]).toBe(WORDS);
});
