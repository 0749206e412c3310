/*
 * Answers each method of calling with a promise of undefined.
 */
import type { Calling } from './types';

export const calling: Calling = new Proxy({} as Calling, { get: () => async () => undefined });
