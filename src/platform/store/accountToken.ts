/* An iPhone's store keeps the buyer with each purchase, but only as a UUID. Its last part contains the member's id. */

const PREFIX = '6f726c65-6d00-4000-8000-';
const DIGITS = 12;

export const tokenOf = (member: string) => PREFIX + member.padStart(DIGITS, '0');

export const buyerIn = (token?: string | null): string | undefined =>
  token?.toLowerCase().startsWith(PREFIX)
    ? token.slice(PREFIX.length).replace(/^0+/, '')
    : undefined;
