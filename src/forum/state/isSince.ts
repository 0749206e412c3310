/**
 * Whether a post or a comment is newer than an attempt. The same words may have been sent before, so an older one
 * proves nothing.
 */
export const isSince = ({ created_at = '' }: { created_at?: string }, since: number): boolean =>
  Date.parse(created_at) >= since;
