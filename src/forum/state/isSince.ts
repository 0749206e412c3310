/**
 * Whether a post or a comment has come since then. The same words may have been said before, so an older one does not
 * prove that an attempt has arrived.
 */
export const isSince = ({ created_at = '' }: { created_at?: string }, since: number): boolean =>
  Date.parse(created_at) >= since;
