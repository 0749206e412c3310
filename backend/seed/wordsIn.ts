import { ENGLISH, servedAs } from '@/core/session/regions';

/** The words for a member who speaks these languages, of which the first one counts, or else the English ones. */
export const wordsIn = <Words>(
  [language = ENGLISH]: readonly number[],
  words: Readonly<Record<number, Words>> & { readonly [ENGLISH]: Words },
): Words => words[servedAs(language)] ?? words[ENGLISH];
