/**
 * Gives TypeScript the types of the clock shift in noon.cjs.
 */
export const ahead: number;
export function setDateAhead(ahead: number, scope?: object): void;
