/** The idempotency key of a payment, by which the service recognises a request that it has carried out already. */
export const keyHeader = (key?: string): Readonly<Record<string, string>> =>
  key ? { 'Idempotency-Key': key } : {};
