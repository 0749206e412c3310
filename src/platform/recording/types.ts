import { isAndroid } from '../os';

/** How the names of recordings end on this phone. An iPhone plays nothing that is named otherwise. */
export const SOUND_ENDING = isAndroid ? '.aac' : '.m4a';

/** A running recording. One of the last two functions ends it. */
export interface Recording {
  /** The current loudness: 0 is silence, 1 a voice close by. */
  level(): number;
  /** Saves the sound to the file, replacing an older one. Resolves with the address for playing it. */
  keep(path: string): Promise<string>;
  drop(): void;
}

/** The range of a voice, in decibels below full scale. */
const SILENCE = -50;
const LOUD = -8;

export const levelOf = (decibels: number) =>
  Math.min(1, Math.max(0, (decibels - SILENCE) / (LOUD - SILENCE)));
