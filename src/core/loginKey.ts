import { settings } from './settings';

/** Proves that a sign-in was sent by the app, from a word that the service knows too. */
export async function loginKey(text: string): Promise<string> {
  const [{ sha256 }, { bytesToHex, utf8ToBytes }] = await Promise.all([
    import('@noble/hashes/sha2.js'),
    import('@noble/hashes/utils.js'),
  ]);
  return bytesToHex(sha256(utf8ToBytes(`${settings.LOGIN_KEY_WORD}${text}`)));
}
