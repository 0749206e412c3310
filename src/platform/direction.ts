import type { ViewStyle } from 'react-native';
import { isRightToLeft } from './lang';

/**
 * Which way things stand beside each other where the language alone does not decide it. They are given to a view beside
 * its `StyleSheet`: in development a browser takes the direction out of what `StyleSheet.create` gets.
 */
export const leftToRight: ViewStyle = { direction: 'ltr' };
export const asRead: ViewStyle = { direction: isRightToLeft() ? 'rtl' : 'ltr' };
