/** Where a mouth lets sound through, in hertz, and how widely. */
export const vowels = {
  a: [
    [730, 110],
    [1090, 130],
    [2440, 200],
  ],
  o: [
    [450, 90],
    [800, 110],
    [2600, 200],
  ],
  u: [
    [320, 80],
    [750, 110],
    [2400, 200],
  ],
  m: [
    [260, 90],
    [1100, 300],
    [2100, 400],
  ],
} as const;

/**
 * A step multiplies the voice's pitch by 2 ** (step / 12): step 7 on 225 Hz sounds at about 337
 * Hz.
 */
export interface Note {
  /** Half tones above the voice's own pitch; missing for a pause. */
  readonly step?: number;
  /**
   * Sung in whole frames of 20 ms, so 0.3 makes 15 of them.
   */
  readonly seconds: number;
  /**
   * Where it is missing, a note with a step is hummed as 'm'.
   */
  readonly vowel?: keyof typeof vowels;
}

/**
 * None of them holds a pause; sing adds a breath of its own after the tune.
 */
const tunes: Note[][] = [
  [
    { step: 0, seconds: 0.3, vowel: 'm' },
    { step: 4, seconds: 0.3, vowel: 'm' },
    { step: 7, seconds: 0.55, vowel: 'a' },
    { step: 4, seconds: 0.3, vowel: 'u' },
    { step: 5, seconds: 0.3, vowel: 'u' },
    { step: 2, seconds: 0.8, vowel: 'm' },
  ],
  [
    { step: 7, seconds: 0.4, vowel: 'u' },
    { step: 9, seconds: 0.25, vowel: 'u' },
    { step: 7, seconds: 0.4, vowel: 'a' },
    { step: 4, seconds: 0.4, vowel: 'o' },
    { step: 0, seconds: 0.9, vowel: 'm' },
  ],
  [
    { step: 0, seconds: 0.25, vowel: 'a' },
    { step: 2, seconds: 0.25, vowel: 'a' },
    { step: 4, seconds: 0.5, vowel: 'o' },
    { step: 9, seconds: 0.5, vowel: 'u' },
    { step: 7, seconds: 0.9, vowel: 'm' },
  ],
];

/**
 * Also the pitch of those whose gender is missing.
 */
const WOMAN = 225;
const MAN = 118;

/** How high somebody's voice is, in hertz. */
export const pitchOf = ({ gender }: { gender?: boolean }): number => (gender ? MAN : WOMAN);

/**
 * Numbers past the last tune begin again: with three tunes, 4 gives the one at index 1. A negative
 * or broken index finds none and gives no notes.
 */
export const tuneOf = (tune: number, times = 1): Note[] =>
  Array.from({ length: times }, () => tunes[tune % tunes.length] ?? []).flat();

/**
 * Tune 0 lasts 2.55 seconds, so twice is 5.1.
 */
export const tuneSeconds = (tune: number, times: number): number =>
  tuneOf(tune, times).reduce((sum, { seconds }) => sum + seconds, 0);
