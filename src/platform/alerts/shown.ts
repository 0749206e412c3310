let count = 0;

/** An alert has come up. Answers how to say that it has gone. */
export function alertShown(): () => void {
  count += 1;
  return () => {
    count -= 1;
  };
}

/** Whether the system asks or tells the member something, of which the navigator knows nothing. */
export const isAlertShown = () => count > 0;
