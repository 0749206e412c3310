import { StyleSheet } from 'react-native';
import { isRightToLeft } from '@/platform/lang';

/**
 * For what scrolls sideways. Places are counted from the left on every phone; where one reads from the right, the first
 * part stands there.
 */
export const sideways = StyleSheet.create({
  view: { direction: 'ltr' },
  row: { flexDirection: isRightToLeft() ? 'row-reverse' : 'row' },
  part: { direction: isRightToLeft() ? 'rtl' : 'ltr' },
});
