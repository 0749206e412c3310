import { Platform } from 'react-native';

/** The phone's system. All rules that differ between the two phones must use this. */
export const os: 'ios' | 'android' = Platform.OS === 'ios' ? 'ios' : 'android';
export const isIOS = os === 'ios';
export const isAndroid = os === 'android';
