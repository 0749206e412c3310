import { reloadAngelCallCoupon } from '@/core/reloadAngelCallCoupon';
import { dialing } from './state/dialing';
import { createIncoming } from './state/incoming';

const createPresenter = () => ({ ...createIncoming(), ...dialing, reloadAngelCallCoupon });

let instance: ReturnType<typeof createPresenter> | undefined;

/** The entry point for calls: shows incoming ones, and opens those that the member places. */
export const CallPresenter = {
  sharedInstance() {
    instance ??= createPresenter();
    return instance;
  },
};
