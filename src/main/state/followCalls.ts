import { NativeBridge } from '@/core/NativeBridge';
import { onDeviceEvent } from '@/platform/deviceEvents';
import type { MainScreen } from '../MainScreen';
import { connectDatabase } from './connections';

declare module '@/core/EventBus' {
  interface Events {
    /** The member may have got coupons for calls to hosts. */
    fetchAngelCallCoupons: undefined;
  }
}

/** Brings calls to the member. Whoever presents them listens before the database speaks. */
export async function followCalls(screen: MainScreen): Promise<void> {
  const { CallPresenter } = await import('@/call/CallPresenter');
  const presenter = CallPresenter.sharedInstance();
  screen.keep(presenter.onCallEvents());
  screen.listen('fetchAngelCallCoupons', presenter.reloadAngelCallCoupon);
  void presenter.reloadAngelCallCoupon();

  /** The system's own call screen has rung for a star's call. */
  async function takeAnswered() {
    const { type, rid } = (await NativeBridge.getInitialVOIPNotification()) ?? {};
    if (type === 'star_call' && rid) await presenter.handleVOIPCall(rid);
  }
  screen.keep(onDeviceEvent('JoinStarCall', takeAnswered));
  screen.keep(onDeviceEvent('LeaveStarCall', ({ rid }) => rid && presenter.skipCall(rid)));
  await Promise.all([connectDatabase(), takeAnswered()]);
}
