import type { BackgroundVoice } from './types';

/** Browsers keep a page running while it plays voices. */
export const backgroundVoice: BackgroundVoice = { begin() {}, end() {} };
