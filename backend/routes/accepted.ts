/** Answers a request that changes nothing in this world. */
export const accepted = (): void => {};
