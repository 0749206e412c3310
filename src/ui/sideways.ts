import type { ViewStyle } from 'react-native';
import { asRead, leftToRight } from '@/platform/direction';
import { isRightToLeft } from '@/platform/lang';

/**
 * For what scrolls sideways. Places are counted from the left on every phone; where one reads from the right, the first
 * part stands there.
 */
export const sideways = {
  view: leftToRight,
  row: { flexDirection: isRightToLeft() ? 'row-reverse' : 'row' },
  part: asRead,
} as const satisfies Record<string, ViewStyle>;
