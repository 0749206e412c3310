import { isIOS } from '../os';

/** Should the phone not say that a lightbox has come or gone, nobody waits any longer than this. */
const LONGEST_MS = 1000;

/** How many lightboxes are on their way in or out. */
let moving = 0;
let timer: ReturnType<typeof setTimeout> | undefined;
let settled = Promise.resolve();
let settle = () => {};

function stop(rest: number) {
  moving = rest;
  if (moving === 0) settle();
}

export function lightBoxMoves(): void {
  if (moving === 0)
    settled = new Promise((resolve) => {
      settle = resolve;
    });
  moving += 1;
  clearTimeout(timer);
  timer = setTimeout(stop, LONGEST_MS, 0);
}

/** The phone has finished a change of screens. */
export const screensStand = (): void => stop(Math.max(0, moving - 1));

/**
 * Whoever opens a sheet of the phone's own waits for this: an iPhone stands it on the lightbox that is still in view, and
 * takes both away together.
 */
export const lightBoxGone = (): Promise<void> => (isIOS ? settled : Promise.resolve());
