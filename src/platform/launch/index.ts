import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import { I18nManager } from 'react-native';

/** Whether the layout runs from right to left. An iPhone follows from its next start on. */
export const forceRTL = (on: boolean): void => I18nManager.forceRTL(on);

/** Whether styles that say left and right are swapped with the layout. */
export const swapLeftRight = (on: boolean): void => I18nManager.swapLeftAndRightInRTL(on);

/** Nothing to do: the system knows the app's language, and Android turns the layout by itself. */
export const followLanguage = (_texts: string): void => {};

const ignore = () => {};

/** Keeps the system's launch picture until the app can draw its own. */
export const keepFirstPicture = (): void => void preventAutoHideAsync().catch(ignore);
export const dropFirstPicture = (): void => void hideAsync().catch(ignore);
