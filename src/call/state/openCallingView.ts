import { EventBus } from '@/core/EventBus';
import { closesItself, showModalDetect } from '@/core/navigation';
import { leaveLine, takeCallStep } from '@/core/session/callState';
import { afterLiveRoom, isLiveRoomShown, shrinkLiveRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import type { CallingProps } from '../screens';

declare module '@/core/EventBus' {
  interface Events {
    /** A call has met all conditions and opens. */
    CallingViewOpened: CallingProps;
  }
}

/**
 * Opens the only calling screen. A live room is left first, since the call needs the voice channel. One that still rings
 * may be declined: until it is taken, the room goes on in its bubble.
 */
export function openCallingView(
  navigator: Parameters<typeof showModalDetect>[0],
  passProps: CallingProps,
): void {
  if (session.callingViewOpened) return;
  const open = () => {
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
        // Calls reset this themselves, unless they could not be drawn.
        if (!session.callingViewOpened) return;
        session.callingViewOpened = false;
        takeCallStep('endCall');
      },
    });
    EventBus.emit('CallingViewOpened', passProps);
  };
  const rings = passProps.type === 'callIn' && !passProps.acceptPhone;
  if (rings) shrinkLiveRoom();
  if (rings && !isLiveRoomShown()) open();
  else afterLiveRoom(open);
}
