/*
 * Renders notices with the English strings and checks the text they show, then the flag in the
 * shared `session` while two of them overlap. Both tests go through `show`, which loads the
 * strings, imports the component and renders it.
 */
import { render } from '@testing-library/react';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { NotiType } from '../dialogs/NotiType';
import type { NoticeContent } from '../dialogs/OLNotificationBuilder';

// `NoticeStrip` asks for the safe area, and no provider is rendered here, so the library's own
// mock has to answer.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const mina = Object.assign(new User(), { name: 'Mina', age: 27, gender: false });

/**
 * The import comes after the strings, so that modules which read `Strings` while they load find
 * them filled.
 */
async function show(content: Omit<NoticeContent, 'press'>) {
  await loadStrings('en');
  const { default: OLNotification } = await import('./OLNotification');
  return render(<OLNotification {...content} press={() => {}} navigator={{} as Navigator} />);
}

it.each<[Omit<NoticeContent, 'press'>, string]>([
  [{ type: NotiType.Default, message: 'Saved' }, 'Saved'],
  [{ type: NotiType.Call, user: mina }, 'Mina, 27, ♀\uFE0EWant to chat with you'],
  [
    { type: NotiType.Call, user: mina, isVideo: true },
    'Mina, 27, ♀\uFE0EWant to see you in a video call',
  ],
  [{ type: NotiType.RealTimeMessage, user: mina, message: 'Hi' }, 'MinaHi'],
  [{ type: NotiType.RealTimeMessage, user: mina, message: 'Hi', isLocked: true }, '****Hi'],
  [{ type: NotiType.RealTimeLike, user: mina, message: 'Hi', isLocked: true }, 'MinaHi'],
])('says %j', async (content, expected) => {
  const { container } = await show(content);
  expect(container.textContent).toBe(expected);
});

// The first notice goes while the second is still there. A flag that each notice simply set and
// cleared would be false too early.
it('holds back chat notices until the last one has gone', async () => {
  const first = await show({ type: NotiType.Default });
  const second = await show({ type: NotiType.Error });
  first.unmount();
  expect(session.notificationDidMount).toBe(true);
  second.unmount();
  expect(session.notificationDidMount).toBe(false);
});
