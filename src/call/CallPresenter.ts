import { reloadAngelCallCoupon } from '@/core/reloadAngelCallCoupon';
import { dialing } from './state/dialing';
import { createIncoming } from './state/incoming';

const createPresenter = () => ({ ...createIncoming(), ...dialing, reloadAngelCallCoupon });

let instance: ReturnType<typeof createPresenter> | undefined;

/** The one way to calls: it shows those that come in, and opens those that the member wants. */
export const CallPresenter = {
  sharedInstance() {
    instance ??= createPresenter();
    return instance;
  },
};
