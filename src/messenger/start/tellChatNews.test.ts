/*
 * Sends chat events through the real event bus and checks what the member gets to see: which text
 * the in-app notification shows, and which unread mark is set. Both outlets are mocked, and the
 * muted rooms and the open chat are set up once for all tests. The last test uses the real
 * navigator to see where a pressed notification opens the chat.
 */
import { EventBus, type EventName } from '@/core/EventBus';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import * as unread from '@/core/mainScreen/unreadCounts';
import { setCurrentChatRoomUser } from '@/core/session/marks';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { getLayers, startSingleScreen, topNavigator } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';
import { learnStates } from '../state/mutedRooms';
import { tellChatNews } from './tellChatNews';

/**
 * The parameter is typed only so that the tests can read the message and call `press` from the
 * recorded calls.
 */
const showInAppNotification = jest.fn(
  (_: { passProps: { message?: string; press: () => void } }) => () => {},
);
const marked = jest.spyOn(unread, 'markUnread').mockImplementation(() => {});
const ann = { id: 2, name: 'Ann' };

beforeAll(async () => {
  // The expected texts, such as "Missed Call", come from these strings, so they have to be loaded
  // first.
  await loadStrings('en');
  session.user = Object.assign(new User(), { id: 1 });
  // Done once for the whole suite: subscribing before each test would handle every event several
  // times.
  tellChatNews(new MainScreen({ showInAppNotification } as unknown as Navigator));
  // A clan's room may have the number of another conversation.
  const clan = { isGroupRoom: true } as const;
  // Numbers overlap on purpose. Pair room 8 is muted while clan room 8 is not, and clan room 7 is
  // muted while pair room 7 is not, so mixing up the two kinds would fail the rows for 7 and 8.
  learnStates([
    { id: 8, state: 'block' },
    { id: 8, state: 'normal', ...clan },
    { id: 7, state: 'block', ...clan },
  ]);
  // Makes 9 the open chat: its news sets a mark but shows no notification.
  setCurrentChatRoomUser(9);
});
beforeEach(() => {
  // Forgets the recorded calls but keeps the implementations, so `markUnread` stays without
  // effect.
  jest.clearAllMocks();
  session.callState = session.CallState.None;
});

// Each row gives the event, its payload, the text shown and the mark set; undefined means that
// nothing was shown or marked. The random chat numbered 8 is still announced although pair room 8
// is muted. In the last two rows a `state` in the news itself outweighs what was learnt before: it
// silences room 6 and lets room 8 speak again.
it.each<[EventName, object, told: string | undefined, mark: string | undefined]>([
  ['pairEntry', { kind: 'message', room_id: 7, user: ann, message: 'hi' }, 'hi', 'message'],
  [
    'pairEntry',
    { kind: 'gift', room_id: 7, user: ann, mode: 'professional' },
    'Sent a sticker',
    'star',
  ],
  ['pairEntry', { kind: 'like', room_id: 7, user: ann, message: 'hey' }, 'Waved to you 👋', 'star'],
  ['missed_star_call', { id: 7, other: ann, mode: 'professional' }, 'Missed Call', 'star'],
  [
    'pairEntry',
    {
      kind: 'message',
      is_random_text_room: true,
      random_text_room_id: 8,
      user: ann,
      message: 'hi',
    },
    'hi',
    'message',
  ],
  // In the open chat, in a muted one, from the member's other phone.
  ['pairEntry', { kind: 'message', room_id: 9, user: ann, message: 'hi' }, undefined, 'message'],
  ['pairEntry', { kind: 'message', room_id: 8, user: ann, message: 'hi' }, undefined, undefined],
  [
    'pairEntry',
    { kind: 'message', room_id: 7, user: { id: 1 }, message: 'hi' },
    undefined,
    undefined,
  ],
  // Muted on the other phone meanwhile, or no longer.
  [
    'pairEntry',
    { kind: 'message', room_id: 6, state: 'block', user: ann, message: 'hi' },
    undefined,
    undefined,
  ],
  [
    'pairEntry',
    { kind: 'message', room_id: 8, state: 'normal', user: ann, message: 'hi' },
    'hi',
    'message',
  ],
])('tells of %s %j: %s', (name, news, told, mark) => {
  EventBus.forward(name, news);
  // With no call recorded, `lastCall` is undefined and the whole chain gives undefined, which is
  // how the silent rows match.
  expect(showInAppNotification.mock.lastCall?.[0].passProps.message).toBe(told);
  expect(marked.mock.lastCall?.[0]).toBe(mark);
});

it('asks anew what is unread after a conversation was read, and after a lost connection', () => {
  const load = jest.spyOn(unread, 'loadUnreadNotificationCount').mockResolvedValue(undefined);
  EventBus.emit('NewsMissed');
  EventBus.emit('ConversationSeen', { roomId: 9 });
  // One load for each of the two events.
  expect(load).toHaveBeenCalledTimes(2);
});

it('stays silent during a call', () => {
  session.callState = session.CallState.Calling;
  // The same news as in the first row above, which is announced there, so the silence here comes
  // from the call state alone.
  EventBus.forward('pairEntry', { kind: 'message', room_id: 7, user: ann, message: 'hi' });
  expect(showInAppNotification).not.toHaveBeenCalled();
});

it('opens the chat above whatever is in view, and closes nothing', async () => {
  startSingleScreen({ screen: 'views.Main' });
  // The modal opens a second stack above the main one.
  topNavigator().showModal({ screen: 'views.WinkHelloView' });
  EventBus.forward('pairEntry', { kind: 'message', room_id: 7, user: ann, message: 'hi' });
  await showInAppNotification.mock.lastCall?.[0].passProps.press();
  const screens = getLayers().stacks.map(({ entries }) =>
    entries.map(({ options }) => options.screen),
  );
  // The chat lands on the modal's stack, the topmost one, and both earlier screens are still there
  // beneath it.
  expect(screens).toEqual([['views.Main'], ['views.WinkHelloView', 'views.ChatroomViewV2']]);
});
