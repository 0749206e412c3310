import { type Reader, type Words, wordsFor } from './words';

/** A request that the service answers with a reason instead of a result. */
export class Refusal extends Error {
  readonly words: Words;

  constructor(
    words: Words | string,
    readonly code?: number,
  ) {
    const known = typeof words === 'string' ? { en: words, zh: words, ko: words } : words;
    super(known.en);
    this.words = known;
  }

  /** As a device receives it. */
  toldTo = (reader: Reader) => ({
    error: { message: wordsFor(reader, this.words), code: this.code },
  });
}
