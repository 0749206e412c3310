/*
 * Meets `CallDisplay` without a system call screen: subscriptions return a `remove` without
 * effect, queries resolve to undefined or false, and commands do nothing.
 */
import type { CallDisplay } from './types';

/** A closed page can't ring. */
export const callDisplay: CallDisplay = {
  followCallDisplay: () => ({ remove() {} }),
  ringForCalls: async () => {},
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
