import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { drafts } from '@/core/drafts';
import { openWishes } from '@/core/openWishes';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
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
const balance = jest.spyOn(client, 'fetchCoin').mockResolvedValue(400);

/** What is on air, each paid for. */
let onAir: ArticleJson[];
const { line, operation } = keyedService(({ title }: { title: string }) => {
  const broadcast = { id: onAir.length + 1, title };
  onAir.push(broadcast);
  return broadcast;
});
jest.spyOn(client, 'sendForumBroadcast').mockImplementation(operation as never);
jest.spyOn(client, 'editArticle').mockImplementation(async (id, fields) => {
  onAir = onAir.map((broadcast) => (broadcast.id === id ? { ...broadcast, ...fields } : broadcast));
});
jest.spyOn(client, 'fetchForumBroadcastList').mockImplementation(async () => onAir);

/** The dialog with its field: `send`, the text to begin with, and who hears what is written. */
type Write = (text: string) => void;
const close = jest.fn();
const field = jest.fn((..._: [Navigator, Write, string, Write]) => ({ dismiss: close }));

beforeAll(() => loadStrings('en'));

beforeEach(() => {
  const member = { id: 7, coin: 500, forumPhoneVerified: true, megaphoneConfig: { price: 100 } };
  session.user = Object.assign(new User(), member);
  jest.mocked(catalog).mockResolvedValue({ broadcastDialog: field } as never);
  onAir = [];
  drafts.set(new Map());
  jest.clearAllMocks();
});

const onSent = jest.fn();
const open = () =>
  renderHook(() => useBroadcasts({ navigator: {} as Navigator, track: () => {}, onSent }));

it.each([
  ['whose answer was lost', ['lost', 'cut'], WORDS],
  ['whose answer was lost, with other words,', ['lost', 'cut'], 'Good night, buses!'],
  ['that never arrived', ['cut', 'cut'], WORDS],
  ['that was refused', ['refused'], WORDS],
] as const)(
  'a broadcast %s is on air once at the next try, and paid for once',
  async (_, fates, next) => {
    line.push(...fates);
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
    await act(async () => field.mock.lastCall?.[1](next));
    expect(onAir).toEqual([{ id: 1, title: next }]);
    expect(onSent).toHaveBeenCalledTimes(1);
  },
);

it.each([
  ['empties', WORDS, ''],
  ['leaves other words in', 'Good night, buses!', 'Good night, buses!'],
])(
  'closes the form when its broadcast turns out to be on air, and %s its field',
  async (_, next, left) => {
    line.push('lost', 'cut');
    const { result } = open();
    await act(() => result.current.open());
    await act(async () => field.mock.lastCall?.[1](WORDS));
    const [, , buttons] = jest.mocked(alert).mock.lastCall ?? [];
    await act(async () => buttons?.[0]?.onPress?.());
    act(() => field.mock.lastCall?.[3](next));
    await act(openWishes.settle);
    expect([onAir.length, close.mock.calls.length]).toEqual([1, 1]);
    await act(() => result.current.open());
    expect(field.mock.lastCall?.[2]).toBe(left);
  },
);

it('keeps the words of whoever has to buy cans first', async () => {
  line.push('refused');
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
