import type { Id } from '@/core/session/state';

/** A member in a room, with the data known there. */
export interface Person {
  id: Id;
  name?: string;
  /** The picture's address. */
  avatar?: string;
  /** True for a man. */
  gender?: boolean;
}
