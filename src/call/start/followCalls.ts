import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { NativeBridge } from '@/core/NativeBridge';
import { onDeviceEvent } from '@/platform/deviceEvents';
import { connectDatabase } from './connectDatabase';

/** Brings calls to the member. Whoever presents calls listens before the servers speak. */
export async function followCalls(screen: MainScreen): Promise<void> {
  const loading = import('../CallPresenter').then((module) =>
    module.CallPresenter.sharedInstance(),
  );
  screen.listen('incomingCall', async (call) =>
    (await loading).presentIncomingCall(call, screen.navigator),
  );

  const presenter = await loading;
  screen.keep(presenter.onCallEvents());
  void presenter.reloadAngelCallCoupon();

  /** The phone's own call screen has rung for it. */
  async function takeAnswered() {
    const { type, rid } = (await NativeBridge.getInitialVOIPNotification()) ?? {};
    if (type === 'star_call' && rid) await presenter.handleVOIPCall(rid);
  }
  // From then on the app hears when the caller gives up.
  screen.keep(onDeviceEvent('RingStarCall', ({ rid }) => rid && presenter.handleHasCall(rid)));
  screen.keep(onDeviceEvent('JoinStarCall', takeAnswered));
  screen.keep(onDeviceEvent('LeaveStarCall', ({ rid }) => rid && presenter.skipCall(rid)));
  screen.keep(NativeBridge.followCallDisplay());
  await connectDatabase();
}
