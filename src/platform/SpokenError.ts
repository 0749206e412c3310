/** A failure with words for members: screens show its message, and that of no other error. */
export class SpokenError extends Error {}

/** Nobody has answered. The message says what the member can do about it. */
export class Unreached extends SpokenError {}
