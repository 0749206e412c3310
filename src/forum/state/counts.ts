/** 999, 1k, 1.2k: rounded down. */
export const likesText = (count: number): string =>
  count < 1000 ? String(count) : `${Math.floor(count / 100) / 10}k`;

/** 1,234,567 */
export const catnipText = (catnip: number): string =>
  catnip.toLocaleString('en', { maximumFractionDigits: 2 });
