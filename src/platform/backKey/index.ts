import { BackHandler } from 'react-native';
import { isIOS } from '../os';
import { onEscapeGesture } from './escapeGesture';

/**
 * Calls the handler when the back key is pressed. The newest handler comes first; one that returns true stops the
 * others. When none does, the app closes.
 */
export const onBackKey = (handler: () => boolean): { remove(): void } =>
  isIOS ? onEscapeGesture(handler) : BackHandler.addEventListener('hardwareBackPress', handler);
