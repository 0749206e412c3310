import type { CallDisplay } from './types';

/** Nothing rings for a closed page. */
export const callDisplay: CallDisplay = {
  followCallDisplay: () => ({ remove() {} }),
  getVOIPToken: async () => undefined,
  getInitialVOIPNotification: async () => undefined,
  isRungByPhone: async () => false,
  announceVideo() {},
  updateCallKitDisplay() {},
  hangupCallKit() {},
  silenceCallKit() {},
  muteCallKit() {},
  onMutedByPhone: () => ({ remove() {} }),
};
