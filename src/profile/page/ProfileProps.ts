import type { Id } from '@/core/session/state';
import type { User } from '@/models/User';
import type { KnownMember } from '@/ui/members/openProfile';
import type { ViewFrom } from './state/waysIn';

/** The properties of a profile. */
export interface ProfileProps {
  userId: Id | undefined;
  user?: KnownMember;
  viewFrom?: ViewFrom;
  /** The list from which the profile was opened. */
  contentType?: string;
  /** Opened from a list of live rooms: a call enters the room. */
  isLive?: boolean;
  /** Runs after a report or a block. */
  deleteRow?: () => void;
  /** Returns whether the like was accepted. */
  onLikePress?: (id: Id) => Promise<boolean>;
  /** Lets the clan's chat below choose a present for the member. */
  showGroupGiftPanel?: (member: User) => void;
  onFinish?: () => void;
}
