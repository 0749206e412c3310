import { isIphoneX, ww } from '@/core/Theme';
import { isIOS } from '@/platform/os';

/** How high a game is. */
export const HEIGHT = ww + (isIOS && !isIphoneX() ? 56 : 88);

/** The sheet's own parts around it. */
export const HEAD_AND_FOOT = 96;
