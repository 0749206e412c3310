import { Platform } from 'react-native';

/** Which phone the app runs on. Rules that differ between the two phones ask here and nowhere else. */
export const os: 'ios' | 'android' = Platform.OS === 'ios' ? 'ios' : 'android';
export const isIOS = os === 'ios';
export const isAndroid = os === 'android';
