import type { listTyping as phone } from './index';

/** Browsers do so by themselves. */
export const listTyping: typeof phone = () => ({});
