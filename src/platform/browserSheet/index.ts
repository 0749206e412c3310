import { dismissBrowser, openBrowserAsync } from 'expo-web-browser';
import { lightBoxGone } from '../navigator/lightBoxGone';

const ignore = () => {};

/** Shows a page in the system's browser, in a sheet above the app. */
export const showSafari = (url: string): void =>
  void lightBoxGone()
    .then(() => openBrowserAsync(url))
    .catch(ignore);

/** Only iPhones can close it, and they report an error when none is open. */
export const dismissSafari = (): void => void Promise.resolve(dismissBrowser()).catch(ignore);
