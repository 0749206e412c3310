export const LONGEST_INTRO = 300;

const SEPARATOR = ', ';

/** The introduction with the interest at its end; nothing when there is no room left. */
export function withInterest(intro: string, interest: string): string | undefined {
  const longer = intro + interest + SEPARATOR;
  return longer.length < LONGEST_INTRO ? longer : undefined;
}

/** Without empty lines, however the keyboard writes its line ends. */
export const withoutEmptyLines = (intro: string) => intro.replace(/[\r\n]+/g, '\n');
