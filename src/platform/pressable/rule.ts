/*
 * A button that appears in the place of a pressed one ignores presses at first, since a second tap was meant for the
 * previous one. It may be another button, the next row of a list, or the same one with a new text. Presses elsewhere
 * count, and so do those of keyboard and screen readers, which name their target.
 */

export const PAUSE_MS = 500;

/** Two taps within this distance are on the same place. */
export const REACH = 24;

/** The text that identifies a button, without numbers: a running time does not make it a new one. */
export const meaningOf = (words?: string | null) => words?.replace(/\d+/g, '');
