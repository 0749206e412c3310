import type { UseOwnScroll } from './types';

/** A phone scrolls for its member alone. */
export const useOwnScroll: UseOwnScroll = () => () => true;
