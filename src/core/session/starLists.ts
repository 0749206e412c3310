import { EventBus } from '../EventBus';

declare module '../EventBus' {
  interface Events {
    /** What the lists of members, hosts and live rooms go by has changed, such as the member's filter. */
    ForceUpdateStarList: undefined;
  }
}

/** Makes all these lists load anew. */
export const clearStarCache = () => EventBus.emit('ForceUpdateStarList');
