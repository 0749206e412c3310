import Constants from 'expo-constants';
import { isIOS } from '../os';

export const model = () => 'Browser';
export const modelId = () => '';
export const systemName = () => (isIOS ? 'iOS' : 'Android');
export const systemVersion = () => (isIOS ? '18.0' : '15');
export const appId = () => 'app.orlem';
export const appVersion = () => Constants.expoConfig?.version ?? '';
export const buildNumber = () => '1';

const ID_KEY = 'DEVICE_ID';

export function uniqueId(): string {
  const kept = localStorage.getItem(ID_KEY);
  if (kept) return kept;
  // `randomUUID` is missing on pages without https, such as for a phone on the same network.
  const id = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
  localStorage.setItem(ID_KEY, id);
  return id;
}
