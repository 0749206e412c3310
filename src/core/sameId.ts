/** Ids arrive as numbers in one reply and as texts in the next. */
export const sameId = (a: unknown, b: unknown) => a != null && b != null && String(a) === String(b);
