const SIGNS = /[\s!@#$%^&*()_+\-=[\]{};':"\\|,.<>/?]/;
const EMOJI = /[\u{1f000}-\u{1faff}\u2600-\u27bf\u2b00-\u2bff]|\u20e3|\ufe0f/u;

/** The fault in a tag that the member has written. */
export function faultOf(tag: string, chosen: readonly string[]): 'sign' | 'twice' | undefined {
  if (SIGNS.test(tag) || EMOJI.test(tag)) return 'sign';
  return chosen.includes(tag) ? 'twice' : undefined;
}
