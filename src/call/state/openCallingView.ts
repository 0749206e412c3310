import { EventBus } from '@/core/EventBus';
import { closesItself, showModalDetect } from '@/core/navigation';
import { leaveLine, takeCallStep } from '@/core/session/callState';
import { afterLiveRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import type { CallingProps } from '../screens';

declare module '@/core/EventBus' {
  interface Events {
    /** A call has got past everything that stands before it. */
    CallingViewOpened: CallingProps;
  }
}

/** Opens the one calling screen. A live room is left first, since a call needs the voice channel for itself. */
export function openCallingView(
  navigator: Parameters<typeof showModalDetect>[0],
  passProps: CallingProps,
): void {
  if (session.callingViewOpened) return;
  afterLiveRoom(() => {
    if (session.callingViewOpened) return;
    session.callingViewOpened = true;
    // A match would open a second call.
    leaveLine();
    takeCallStep('startCall');
    showModalDetect(navigator, {
      screen: 'views.CallingView',
      passProps,
      ...closesItself,
      onClosed() {
        // A call says by itself that it is over, unless it could not be drawn.
        if (!session.callingViewOpened) return;
        session.callingViewOpened = false;
        takeCallStep('endCall');
      },
    });
    EventBus.emit('CallingViewOpened', passProps);
  });
}
