import type { Id } from '@/core/session/state';

/** The locked pictures of a member, and how to unlock them. */
export interface PictureLock {
  ownerId: Id;
  /** The index of the first locked picture. */
  from: number;
  /** A membership for calls, or a price in cans. Without a key they stay blurred. */
  key?: 'membership' | { cans: number };
}
