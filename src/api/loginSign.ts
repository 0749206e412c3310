import { cbc } from '@noble/ciphers/aes.js';
import { concatBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { md5 } from '@noble/hashes/legacy.js';
import { getRandomBytes } from 'expo-crypto';

const KEY_LENGTH = 32;
const VECTOR_LENGTH = 16;

/**
 * Tells the server that the app itself sent these credentials: the text encrypted as `openssl enc -aes-256-cbc -md md5 -a`
 * does it, which is the form that the server reads.
 */
export function loginSign(text: string, passphrase: string): string {
  const salt = getRandomBytes(8);
  let derived: Uint8Array = new Uint8Array();
  let block: Uint8Array = new Uint8Array();
  while (derived.length < KEY_LENGTH + VECTOR_LENGTH) {
    block = md5(concatBytes(block, utf8ToBytes(passphrase), salt));
    derived = concatBytes(derived, block);
  }
  const key = derived.subarray(0, KEY_LENGTH);
  const vector = derived.subarray(KEY_LENGTH);
  const encrypted = cbc(key, vector).encrypt(utf8ToBytes(text));
  return btoa(String.fromCharCode(...utf8ToBytes('Salted__'), ...salt, ...encrypted));
}
