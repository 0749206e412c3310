/** The microphone at work. One of the two last calls ends it. */
export interface Recording {
  /** How loud it is at this moment: 0 is silence, 1 a voice close by. */
  level(): number;
  /** Puts the sound into the file, in place of what stood there. Completes with the address that plays it. */
  keep(path: string): Promise<string>;
  drop(): void;
}

/** A voice lies between these, in decibels below full scale. */
const SILENCE = -50;
const LOUD = -8;

export const levelOf = (decibels: number) =>
  Math.min(1, Math.max(0, (decibels - SILENCE) / (LOUD - SILENCE)));
