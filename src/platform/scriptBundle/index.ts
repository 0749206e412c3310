import type { ScriptBundle } from './types';

/** Phones get new scripts only with a new version of the app. */
export const scriptBundle: ScriptBundle | undefined = undefined;
