import type { Id } from '@/core/session/state';

/** Somebody in a room, as much of them as is known where they are shown. */
export interface Person {
  id: Id;
  name?: string;
  /** The address of their picture. */
  avatar?: string;
  /** True for a man. */
  gender?: boolean;
}
