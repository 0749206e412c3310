import type { Once } from './route';

/** By its idempotency key the service recognises a request that it has carried out already. */
export const keyHeader = (once?: Once): Readonly<Record<string, string>> =>
  once ? { 'Idempotency-Key': once.key } : {};
