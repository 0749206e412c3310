import { I18nManager } from 'react-native';

/** Whether the layout runs from right to left. An iPhone follows from its next start on. */
export const forceRTL = (on: boolean): void => I18nManager.forceRTL(on);

/** Whether styles that say left and right are swapped with the layout. */
export const swapLeftRight = (on: boolean): void => I18nManager.swapLeftAndRightInRTL(on);
