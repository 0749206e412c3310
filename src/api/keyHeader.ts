import type { Settings } from '@/core/defaultSettings';
import type { Once } from './route';

/** Whether the service carries out only one request with the same key. */
export const knowsKeys = ({ IDEMPOTENT_DOMAIN, API_DOMAIN }: Settings): boolean =>
  IDEMPOTENT_DOMAIN === API_DOMAIN;

/** By its idempotency key the service recognises a request that it has carried out already. */
export const keyHeader = (once?: Once): Readonly<Record<string, string>> =>
  once ? { 'Idempotency-Key': once.key } : {};
