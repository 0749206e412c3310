/*
 * Runs mailHistory with a faked room and link opener, then reads the mail back out of the address
 * it built. The entries are a text, a picture without words, a call, and one that must yield no
 * line. Each case varies the room's state, which decides whether the partner's name is masked.
 */
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { RoomDetail } from '@/models/RoomDetail';
import { User } from '@/models/User';
import { openUrl } from '@/platform/links';
import { mailHistory } from './mailHistory';

jest.mock('@/platform/links', () => ({ openUrl: jest.fn() }));

/**
 * Unencoded, the & in the first message would begin another mail field and the # would cut the
 * address short. The check of the keys below would notice the former.
 */
const histories = [
  { id: 1, room_type: 4, user: { id: 2, name: 'Ann' }, message: 'a&bcc=eve@x.example#' },
  { id: 2, room_type: 15, user: { id: 1, name: 'Bo' }, picture: {} },
  { id: 3, room_type: 3, user: { id: 2, name: 'Ann' }, call_time: 'then' },
  { id: 4, room_type: 17, user: { id: 2, name: 'Ann' } },
];

beforeAll(() => loadStrings('en'));

it.each([
  ['a stranger', undefined, '***'],
  ['a locked room', 'locked', '***'],
  ['a room whose partner is known', 'available', 'Ann'],
])('mails what was said, with %s as the screen names them', async (_, state, name) => {
  // Bo has the signed-in member's id, so his name stays readable in each case while Ann's may be
  // masked.
  session.user = Object.assign(new User(), { id: 1 });
  const detail = ModelMapper({ id: 7, other: {}, histories }, RoomDetail) as RoomDetail;
  jest.spyOn(ApiClient.sharedInstance(), 'fetchRandomTextRoom').mockResolvedValue(detail);
  await mailHistory({ id: 7, randomTextChatRoomState: state }, 'randomText');
  const mail = new URL(jest.mocked(openUrl).mock.lastCall?.[0] ?? '');
  expect([...mail.searchParams.keys()]).toEqual(['subject', 'body']);
  // Each line begins with a local date and time. Everything up to AM or PM is cut off, so the test
  // needs a locale with a 12-hour clock.
  const lines = (mail.searchParams.get('body') ?? '').trim().split('\n');
  expect(lines.map((line) => line.replace(/^.*?[AP]M /, '').trim())).toEqual([
    `${name}: a&bcc=eve@x.example#`,
    'Bo: Sent a photo',
    expect.stringMatching(/call/i),
  ]);
});
