import type { ViewStyle } from 'react-native';
import { isRightToLeft } from './lang';

/**
 * The direction of a row where it does not follow from the language alone. Pass these beside a view's `StyleSheet`: in
 * development browsers drop the direction from `StyleSheet.create`.
 */
export const leftToRight: ViewStyle = { direction: 'ltr' };
export const asRead: ViewStyle = { direction: isRightToLeft() ? 'rtl' : 'ltr' };
