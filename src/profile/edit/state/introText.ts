import { LONGEST_INTRO } from '@/models/lengths';

const SEPARATOR = ', ';

/** The separator between the intro and an added interest. */
function gapAfter(intro: string): string {
  if (/^$|\s$/.test(intro)) return '';
  return /[\p{L}\p{N}]$/u.test(intro) ? SEPARATOR : ' ';
}

/** The intro with the interest added; undefined when it is too long. `mayFill` allows the full length. */
export function withInterest(intro: string, interest: string, mayFill = false): string | undefined {
  const longer = intro + gapAfter(intro) + interest + SEPARATOR;
  return longer.length < LONGEST_INTRO + Number(mayFill) ? longer : undefined;
}

/** Removes empty lines, with any kind of line ends. */
export const withoutEmptyLines = (intro: string) => intro.replace(/[\r\n]+/g, '\n');
