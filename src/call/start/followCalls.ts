import { EventBus } from '@/core/EventBus';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { NativeBridge } from '@/core/NativeBridge';
import { onDeviceEvent } from '@/platform/deviceEvents';
import { untilLoaded } from '@/platform/launch/untilLoaded';

/** Loaded with the first call, since it is much code. */
const presenter = async () =>
  (await untilLoaded(() => import('../CallPresenter'))).CallPresenter.sharedInstance();

/** Shows calls to the member, whichever way they are announced. */
export function followCalls(screen: MainScreen): void {
  screen.listen('incomingCall', async (call) =>
    (await presenter()).presentIncomingCall(call, screen.navigator),
  );
  screen.listen('HasCall', async ({ rid, isRandomText }) =>
    (await presenter()).handleHasCall(rid, isRandomText),
  );
  screen.listen('CallEvent', async (event) => (await presenter()).handleCallEvents(event));
  screen.listen('SocketCallEvent', (event) => {
    if (event.type === 'has_call')
      EventBus.emit('HasCall', { rid: event.rid, isRandomText: false });
    else EventBus.emit('CallEvent', event);
  });

  /** Answered on the phone's own call screen. */
  async function takeAnswered() {
    const { type, rid } = (await NativeBridge.getInitialVOIPNotification()) ?? {};
    if (type === 'star_call' && rid) await (await presenter()).handleVOIPCall(rid);
  }
  // This lets the app hear when the caller gives up.
  screen.keep(
    onDeviceEvent('RingStarCall', async ({ rid }) => {
      if (rid) await (await presenter()).handleHasCall(rid);
    }),
  );
  screen.keep(onDeviceEvent('JoinStarCall', takeAnswered));
  screen.keep(
    onDeviceEvent('LeaveStarCall', async ({ rid }) => {
      if (rid) (await presenter()).skipCall(rid);
    }),
  );
}
