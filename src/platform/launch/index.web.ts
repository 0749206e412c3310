export function forceRTL(on: boolean): void {
  document.documentElement.dir = on ? 'rtl' : 'ltr';
}

/** Nothing to do: `dir` turns only styles that say start and end. */
export const swapLeftRight = (_on: boolean): void => {};
