import type { BackgroundVoice } from './types';

/** A browser lets a page with voices go on by itself. */
export const backgroundVoice: BackgroundVoice = { begin() {}, end() {} };
