let count = 0;

/**
 * Registers something above the screen that the navigator doesn't know: an alert of the system, or a partial sheet.
 * Returns a function to call when it has closed.
 */
export function coverScreen(): () => void {
  count += 1;
  return () => {
    count -= 1;
  };
}

export const isScreenCovered = () => count > 0;
