import { EventBus, removeAll, type Subscription } from '@/core/EventBus';
import { reloadAngelCallCoupon } from '@/core/reloadAngelCallCoupon';
import { dialing } from './state/dialing';
import { createIncoming } from './state/incoming';

function createPresenter() {
  const incoming = createIncoming();
  const { handleHasCall, handleCallEvents } = incoming;
  return {
    ...incoming,
    ...dialing,
    reloadAngelCallCoupon,

    /** From now on the news of calls lead here. */
    onCallEvents(): Subscription {
      const { addListener } = EventBus;
      const subscriptions = [
        addListener('HasCall', ({ rid, isRandomText }) => handleHasCall(rid, isRandomText)),
        addListener('CallEvent', handleCallEvents),
        addListener('SocketCallEvent', (event) => {
          if (event.type === 'has_call') void handleHasCall(event.rid);
          else EventBus.emit('CallEvent', event);
        }),
      ];
      return {
        remove: () => removeAll(subscriptions),
      };
    },
  };
}

let instance: ReturnType<typeof createPresenter> | undefined;

/** The one way to calls: it shows those that come in, and opens those that the member wants. */
export const CallPresenter = {
  sharedInstance() {
    instance ??= createPresenter();
    return instance;
  },
};
