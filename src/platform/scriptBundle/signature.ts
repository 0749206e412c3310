import { ed25519 } from '@noble/curves/ed25519';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils';
import { CryptoDigestAlgorithm, digest } from 'expo-crypto';
import { readBytes } from '../files';
import type { OfferedBundle } from './types';

/**
 * Whether the owner of the key offers this bundle to this version of the app. The signature covers "<app version>
 * <bundle version> <sha256>", so that an old bundle can't be offered as a new one.
 */
export function isSigned(
  { version, bundleUrl, sha256, signature }: OfferedBundle,
  appVersion: string,
  publicKey: string,
): boolean {
  if (!bundleUrl.startsWith('https://')) return false;
  const text = utf8ToBytes(`${appVersion} ${version} ${sha256}`);
  try {
    return ed25519.verify(signature, text, publicKey);
  } catch {
    // The signature or the key is malformed.
    return false;
  }
}

/** Whether the downloaded file matches the signed hash. */
export async function isIntact({ sha256 }: OfferedBundle, file: string): Promise<boolean> {
  const hash = await digest(CryptoDigestAlgorithm.SHA256, await readBytes(file));
  return bytesToHex(new Uint8Array(hash)) === sha256;
}
