export const LONGEST_INTRO = 300;

const SEPARATOR = ', ';

/** What stands between the words of the member and an interest. */
function gapAfter(intro: string): string {
  if (/^$|\s$/.test(intro)) return '';
  return /[\p{L}\p{N}]$/u.test(intro) ? SEPARATOR : ' ';
}

/** The intro with the interest at its end; nothing when there is no room left. The last letter may have to stay free. */
export function withInterest(intro: string, interest: string, mayFill = false): string | undefined {
  const longer = intro + gapAfter(intro) + interest + SEPARATOR;
  return longer.length < LONGEST_INTRO + Number(mayFill) ? longer : undefined;
}

/** Without empty lines, however the keyboard writes its line ends. */
export const withoutEmptyLines = (intro: string) => intro.replace(/[\r\n]+/g, '\n');
