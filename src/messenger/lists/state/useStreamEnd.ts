import { useEvent } from '@/core/useEvent';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';

declare module '@/core/EventBus' {
  interface Events {
    /** The member has looked back at the room they have hosted, and leaves it for good. */
    DismissStartStreamingSettingView: undefined;
  }
}

/** Comes back to the lists when a voice room of the member's own, which began here, is over. */
export function useStreamEnd(navigator: Navigator): void {
  useEvent('DismissStartStreamingSettingView', () =>
    isIOS ? navigator.dismissAllModals() : navigator.popToRoot(),
  );
}
