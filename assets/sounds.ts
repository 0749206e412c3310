/** A bell that is struck: when, in seconds, and how high, in half tones above the middle A. */
type Stroke = readonly [at: number, step: number];

export interface Sound {
  /** A sound that is repeated begins anew after so long. */
  readonly seconds: number;
  readonly strokes: readonly Stroke[];
}

/** The app's own sounds. */
export const sounds = {
  /** Somebody calls. */
  calling: {
    seconds: 2.6,
    strokes: [
      [0, 3],
      [0.18, 7],
      [0.36, 10],
      [0.54, 15],
      [0.95, 10],
      [1.13, 15],
    ],
  },
  /** It rings at the other end. */
  call_ringing: {
    seconds: 3,
    strokes: [
      [0, -2],
      [0.32, 3],
      [0.64, -2],
      [0.96, 3],
    ],
  },
  call_connected: {
    seconds: 1,
    strokes: [
      [0, 3],
      [0.12, 10],
    ],
  },
  call_hangup: {
    seconds: 1,
    strokes: [
      [0, 3],
      [0.14, -2],
    ],
  },
  xmas: {
    seconds: 3,
    strokes: [
      [0, 7],
      [0.25, 7],
      [0.5, 7],
      [1, 7],
      [1.25, 7],
      [1.5, 7],
      [2, 7],
      [2.25, 10],
    ],
  },
} satisfies Record<string, Sound>;
