import { dismissBrowser, openBrowserAsync } from 'expo-web-browser';

/** Shows a page in the system's browser, in a sheet above the app. */
export const showSafari = (url: string): void => void openBrowserAsync(url);

export const dismissSafari = (): void => void dismissBrowser();
