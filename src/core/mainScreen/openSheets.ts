let count = 0;

/** A sheet has come up over a part of the screen, of which the navigator knows nothing. Answers how to say that it has gone. */
export function sheetOpened(): () => void {
  count += 1;
  return () => {
    count -= 1;
  };
}

export const isSheetOpen = () => count > 0;
