import { isIOS } from '../os';

/** The longest wait, in case the phone does not report the end of a movement. */
const LONGEST_MS = 1000;

/** The number of lightboxes that are opening or closing. */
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

/** Reports the end of a movement. */
export const screensStand = (): void => stop(Math.max(0, moving - 1));

/**
 * Wait for this before opening a sheet of the system: an iPhone attaches it to a lightbox that is still visible, and
 * closes both together.
 */
export const lightBoxGone = (): Promise<void> => (isIOS ? settled : Promise.resolve());
