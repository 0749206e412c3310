import { navigatorSetting, showModalDetect } from '@/core/navigation';
import type { RoomCall } from '@/models/RoomCall';
import type { Navigator } from '@/platform/navigator/types';

declare module '@/core/EventBus' {
  interface Events {
    /** Somebody calls the member. */
    incomingCall: RoomCall;
  }
}

const presenter = {
  /** Opens the calling screen for a call that has come in. */
  presentIncomingCall(roomCall: RoomCall, navigator: Navigator): void {
    showModalDetect(
      navigator,
      navigatorSetting({
        screen: 'views.CallingView',
        passProps: { roomCall, type: 'callIn' },
        navigatorStyle: { navBarHidden: true },
      }),
    );
  },
};

export const CallPresenter = { sharedInstance: () => presenter };
