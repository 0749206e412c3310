import { isRightToLeft } from '@/platform/lang';

/** Pictures behind a name leave room for it where reading begins. */
export const towardsTheEnd = () => isRightToLeft() && { transform: [{ scaleX: -1 }] };
