import { uniqueId } from '../device';
import { givenSettings } from '../settings';

export const cloudUUID = uniqueId;

export const getAdvertisingId = async (): Promise<string> => uniqueId();

export const requestTrackingPermission = async (): Promise<'Allow' | 'Denied'> => 'Allow';

/** A page can hide no secret: its key only plays the phone's, from a word that the service knows too. */
export async function fetchLoginKey(text: string): Promise<string> {
  const [{ sha256 }, { bytesToHex, utf8ToBytes }] = await Promise.all([
    import('@noble/hashes/sha2.js'),
    import('@noble/hashes/utils.js'),
  ]);
  return bytesToHex(sha256(utf8ToBytes(`${givenSettings.LOGIN_KEY_WORD ?? 'orlem'}${text}`)));
}
