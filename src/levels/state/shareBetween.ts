/** How far somebody has come from one stage to the next, from 0 to 1. Without a way between them it is 0. */
export const shareBetween = (start = 0, now = 0, end = 0): number =>
  end > start ? Math.min(1, Math.max(0, (now - start) / (end - start))) : 0;
