import type { Navigator } from '@/platform/navigator/types';
import { isMemberFree } from './isMemberFree';

/**
 * A navigator for what comes up by itself. Dialogs open a moment after they were asked for: only then it shows whether
 * the member is still free. What comes too late waits for `openDelayed`; what follows from a press on it opens as usual.
 */
export function politely(navigator: Navigator) {
  let isIn = false;
  let late: (() => void) | undefined;

  function offer(open: () => void): void {
    if (isIn || isMemberFree()) {
      isIn = true;
      open();
    } else late = open;
  }

  return {
    navigator: {
      ...navigator,
      push: (options) => offer(() => navigator.push(options)),
      showModal: (options) => offer(() => navigator.showModal(options)),
      showLightBox(options) {
        let close = () => {
          late = undefined;
        };
        offer(() => {
          close = navigator.showLightBox(options);
        });
        return () => close();
      },
      /** A dialog closes the one before it: not one of the member's own. */
      dismissLightBox: (options) => {
        if (isIn) navigator.dismissLightBox(options);
      },
    } satisfies Navigator as Navigator,

    /** The next thing has to find the member free again. */
    openNext(): void {
      isIn = false;
    },

    /** Opens what came too late. Answers whether there was something. */
    openDelayed(): boolean {
      const open = isMemberFree() ? late : undefined;
      if (!open) return false;
      late = undefined;
      offer(open);
      return true;
    },
  };
}
