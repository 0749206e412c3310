import { BackHandler } from 'react-native';
import { isIOS } from '../os';
import { onEscapeGesture } from './escapeGesture';

/**
 * Calls the handler at every press of the back key. The newest handler is asked first;
 * the first that answers true has dealt with the press. When none has, the app is left.
 */
export const onBackKey = (handler: () => boolean): { remove(): void } =>
  isIOS ? onEscapeGesture(handler) : BackHandler.addEventListener('hardwareBackPress', handler);
