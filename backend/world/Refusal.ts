import { type Reader, type Words, wordsFor } from './words';

/** A request that the service answers with a reason instead of a result. */
export class Refusal extends Error {
  constructor(
    readonly words: Words,
    readonly code?: number,
  ) {
    super(words.en);
  }

  /** As a device receives it. */
  toldTo = (reader: Reader) => ({
    error: { message: wordsFor(reader, this.words), code: this.code },
  });
}
