import type { Id } from '@/core/session/state';

/** Which pictures of a member are locked, and what opens them. */
export interface PictureLock {
  ownerId: Id;
  /** The place of the first locked one. */
  from: number;
  /** A membership for calls, or so many cans. Without a key they stay out of focus. */
  key?: 'membership' | { cans: number };
}
