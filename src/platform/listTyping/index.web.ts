import type { listTyping as phone } from './index';

/** The default in browsers. */
export const listTyping: typeof phone = () => ({});
