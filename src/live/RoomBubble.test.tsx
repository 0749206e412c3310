/*
 * Runs the end of a minimized room twice, without and with a block of its host, and notes whether
 * the bubble shows the end title.
 */
import { act, render, screen } from '@testing-library/react';
import { EventBus } from '@/core/EventBus';
import { takeRoomStep } from '@/core/session/liveRoom';
import { loadStrings, Strings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import RoomBubble from './RoomBubble';
import { RadioManager } from './room/RadioManager';
import { type LiveRoom, RoomCore } from './room/Room';

it('tells that a minimized room has ended, but not of a host whom the member has blocked', async () => {
  await loadStrings('en');
  const navigator = {} as Navigator;
  const shown: unknown[] = [];
  for (const isBlock of [false, true]) {
    const room = new RoomCore(
      { user: Object.assign(new User(), { id: 1 }) },
      navigator,
    ) as LiveRoom;
    jest.spyOn(RadioManager, 'use').mockReturnValue(room);
    // The steps are taken before rendering, so the bubble finds the room minimized from the start.
    for (const step of ['join', 'enter', 'minimize'] as const) takeRoomStep(step, 1);
    const { unmount } = render(<RoomBubble navigator={navigator} />);
    act(() => {
      // Must come before the end step: the bubble remembers an ended room only if this event names
      // its host while the room is still minimized.
      EventBus.emit('RadioListRefresh', 1);
      if (isBlock) EventBus.emit('blockUserChanged', 1);
      room.about.change({ phase: 'ended' });
      takeRoomStep('end');
    });
    // Read before unmounting, which removes the text.
    shown.push(screen.queryByText(Strings.angelRadioView_endTitle) !== null);
    unmount();
    room.close();
  }
  expect(shown).toEqual([true, false]);
});
