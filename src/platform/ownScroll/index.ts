import type { UseOwnScroll } from './types';

/** Phones scroll only when the member does. */
export const useOwnScroll: UseOwnScroll = () => () => true;
