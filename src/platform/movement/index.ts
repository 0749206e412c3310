import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const take = (value: boolean) => {
  isReduced = value;
};
AccessibilityInfo.isReduceMotionEnabled().then(take, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', take);

/** False for members who have asked their phone for less movement. */
export const movementWanted = (): boolean => !isReduced;
