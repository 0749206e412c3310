/** By it the service knows what it has done already. */
export const keyHeader = (key?: string): Readonly<Record<string, string>> =>
  key ? { 'Idempotency-Key': key } : {};
