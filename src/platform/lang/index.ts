import { getLocales } from 'expo-localization';
import { I18nManager } from 'react-native';

/** The device's interface language as a tag, such as "zh-TW". */
export const languageTag = (): string => getLocales()[0]?.languageTag ?? 'en';

/** Whether the layout runs from right to left; sideways movement and arrows ask here. */
export const isRightToLeft = (): boolean => I18nManager.isRTL;

/** The side on which lines begin, for texts whose language does not decide it. The phone swaps the sides itself. */
export const lineStart = (): 'left' | 'right' | undefined => (isRightToLeft() ? 'left' : undefined);
