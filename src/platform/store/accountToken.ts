/*
 * An iPhone's store keeps with each purchase for whom it was made, but takes nothing but a UUID for that. The member's
 * id stands in its last part.
 */

const PREFIX = '6f726c65-6d00-4000-8000-';
const DIGITS = 12;

export const tokenOf = (member: string) => PREFIX + member.padStart(DIGITS, '0');

export const buyerIn = (token?: string | null): string | undefined =>
  token?.toLowerCase().startsWith(PREFIX)
    ? token.slice(PREFIX.length).replace(/^0+/, '')
    : undefined;
