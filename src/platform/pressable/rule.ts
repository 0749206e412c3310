/*
 * What comes up in the place of a pressed button takes no press at first: a second tap was meant for what stood there
 * before. That is another button, the next row of a list, or the same button that now says something else. Presses on
 * any other place count, and so do keys and screen readers, which name what they press.
 */

export const PAUSE_MS = 500;

/** So near to each other two taps are on the same place. */
export const REACH = 24;

/** By this a button is known. A time that runs on it, or a number that rises, makes no other one of it. */
export const meaningOf = (words?: string | null) => words?.replace(/\d+/g, '');
