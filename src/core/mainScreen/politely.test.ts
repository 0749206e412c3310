/*
 * Drives the polite navigator over a fake one that notes down which screens really open. Live room
 * steps decide whether the member is free.
 */
import type { Navigator } from '@/platform/navigator/types';
import { takeRoomStep } from '../session/liveRoom';
import { politely } from './politely';

it('opens nothing over what the member has begun, keeps it for later, and leaves their own presses alone', () => {
  const opened: string[] = [];
  const note = ({ screen }: { screen: string }) => void opened.push(screen);
  const close = jest.fn();
  const { navigator, openNext, openDelayed } = politely({
    push: note,
    showLightBox: (options: { screen: string }) => {
      note(options);
      return close;
    },
  } as unknown as Navigator);
  const show = (screen: string) => navigator.showLightBox({ screen } as never);

  takeRoomStep('join');
  const withdraw = show('withdrawn');
  // Nothing has opened yet, so this empties the waiting place instead of closing a dialog.
  withdraw();
  show('pearls');
  expect([openDelayed(), opened]).toEqual([false, []]);
  takeRoomStep('end');
  // The first call opens 'pearls' and uses it up; the second finds nothing waiting.
  expect([openDelayed(), openDelayed(), opened]).toEqual([true, false, ['pearls']]);

  takeRoomStep('join');
  navigator.push({ screen: 'what pearls are for' } as never);
  // Until here the opened dialog let pushes through even in a live room; now 'survey' has to wait.
  openNext();
  navigator.push({ screen: 'survey' } as never);
  takeRoomStep('end');
  expect(opened).toEqual(['pearls', 'what pearls are for']);
});
