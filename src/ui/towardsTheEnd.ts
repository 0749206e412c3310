import { isRightToLeft } from '@/platform/lang';

/** Mirrors pictures that leave room for a name at the start. */
export const towardsTheEnd = () => isRightToLeft() && { transform: [{ scaleX: -1 }] };
