import type { ViewStyle } from 'react-native';
import { asRead, leftToRight } from '@/platform/direction';
import { isRightToLeft } from '@/platform/lang';

/**
 * For horizontal scrolling. Phones count positions from the left; in right-to-left languages the first part is on the
 * right.
 */
export const sideways = {
  view: leftToRight,
  row: { flexDirection: isRightToLeft() ? 'row-reverse' : 'row' },
  part: asRead,
} as const satisfies Record<string, ViewStyle>;
