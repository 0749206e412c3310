/** An error whose message is written for members. Screens show no other error's message. */
export class SpokenError extends Error {}

/** The service did not answer. The message says what the member can do. */
export class Unreached extends SpokenError {}
