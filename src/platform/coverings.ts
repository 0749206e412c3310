let count = 0;

/**
 * Something has come up of which the navigator knows nothing: an alert of the system, or a sheet over a part of the
 * screen. Answers how to say that it has gone.
 */
export function coverScreen(): () => void {
  count += 1;
  return () => {
    count -= 1;
  };
}

export const isScreenCovered = () => count > 0;
