/** Blanks, and signs that nobody sees. */
const UNSEEN = String.raw`[\s\u115f\u1160\u200b-\u200f\u2060\u2800\u3164]`;
const EMPTY_LINES = new RegExp(String.raw`\n${UNSEEN}*\n${UNSEEN}*\n`, 'g');
/** No language puts more than eight marks on one letter: Burmese comes close. */
const PILED_MARKS = /(\p{M}{8})\p{M}+/gu;

/**
 * What somebody has written, for others to read: without the many empty lines, and the marks piled up on a letter, that
 * would push or cover what stands around it.
 */
export const readable = (text: string): string =>
  text.replace(EMPTY_LINES, '\n\n').replace(PILED_MARKS, '$1');
