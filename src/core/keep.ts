import { secureStorage, storage } from '@/platform/storage';
import { Constants } from './Constants';

/*
 * What is kept for later. A full disk or a locked store is no reason to stop what the member is doing,
 * so none of these fails.
 */

const lost = () => {};

export const storeToken = (token: string) =>
  secureStorage.set(Constants.TOKEN_KEY, token).catch(lost);

/** The token of the last phone verification. */
export const storePhoneToken = (token: string) =>
  secureStorage.set(Constants.PHONE_TOKEN_KEY, token).catch(lost);

/** Texts are kept as they are, everything else as JSON. */
export const setAsyncStorageItem = (key: string, value: unknown) =>
  storage.set(key, typeof value === 'string' ? value : JSON.stringify(value)).catch(lost);
