import { BackHandler } from 'react-native';

/**
 * Calls the handler at every press of the back key. The newest handler is asked first;
 * the first that answers true has dealt with the press. When none has, the app is left.
 */
export const onBackKey = (handler: () => boolean): { remove(): void } =>
  BackHandler.addEventListener('hardwareBackPress', handler);
