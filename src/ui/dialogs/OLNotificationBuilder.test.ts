/*
 * Checks how a ringing call ends and how it holds back other notices, using the navigator's real
 * layers. The callbacks write their names into `done`, so a test can compare which of them ran,
 * and how often.
 */
import { RoomCall } from '@/models/RoomCall';
import { shownNotices } from '@/platform/navigator/layers';
import { getLayers, navigatorOf } from '@/platform/navigator/navigator';
import { NotiType } from './NotiType';
import { type NoticeContent, OLNotificationBuilder } from './OLNotificationBuilder';

const navigator = navigatorOf(1, 1);
/**
 * Read anew at each call, since the newest notice changes during a test.
 */
const shown = () => shownNotices(getLayers()).at(-1)?.options.passProps as NoticeContent;

const done: string[] = [];
const doing = (what: string) => () => void done.push(what);

function ring() {
  // Emptied in place, because the callbacks push into this same array.
  done.length = 0;
  new OLNotificationBuilder(navigator)
    .setType(NotiType.Call)
    .setRoomCallActions(new RoomCall(), doing('open'), doing('accept'), doing('decline'))
    .show();
}

it.each<[string, () => void, string[]]>([
  ['accepted', () => shown().accept?.(), ['accept']],
  ['pressed', () => shown().press(), ['open']],
  ['left alone, or swiped away', () => navigator.dismissInAppNotification(), ['decline']],
  ['given up by the caller', () => OLNotificationBuilder.dismissGlobal(), []],
])('a call that is %s', (_, end, expected) => {
  ring();
  // Taken before the call ends, as its notice is gone afterwards. The late press must then do
  // nothing: in the 'pressed' case 'open' is still recorded just once.
  const { press } = shown();
  end();
  press();
  expect(getLayers().notices).toEqual([]);
  expect(done).toEqual(expected);
});

it('keeps other notices waiting for as long as a call rings', () => {
  ring();
  const tell = (kind: 'success' | 'dangerous', message: string) =>
    new OLNotificationBuilder(navigator).setType(kind).setMessage(message).show();
  // Both wait behind the call. Once it is accepted, the later one, 'Offline', is expected on top.
  tell('success', 'Saved');
  tell('dangerous', 'Offline');
  expect(shown().type).toBe(NotiType.Call);
  shown().accept?.();
  expect(shown()).toMatchObject({ type: NotiType.Error, message: 'Offline' });
  expect(done).toEqual(['accept']);
});
