import { alert } from '../alerts';
import { emitDeviceEvent } from '../deviceEvents';

export const requestStoreReview = (): void =>
  alert('Do you like Orlem?', 'On a phone, the store would ask for a rating here.');

export const queryPurchases = (): void => emitDeviceEvent('QueryAndroidPurchases', []);
