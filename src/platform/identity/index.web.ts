/*
 * Asks the member nothing: the device's unique id serves as the advertising id, and tracking
 * counts as allowed.
 */
import { uniqueId } from '../device';

export const getAdvertisingId = async (): Promise<string> => uniqueId();

export const requestTrackingPermission = async (): Promise<'Allow' | 'Denied'> => 'Allow';
