import type { Id } from '@/core/session/state';
import type { User } from '@/models/User';
import type { KnownMember } from '@/ui/members/openProfile';
import type { ViewFrom } from './state/waysIn';

/** What a profile is opened with. */
export interface ProfileProps {
  userId: Id | undefined;
  user?: KnownMember;
  viewFrom?: ViewFrom;
  /** The list of members that has led here. */
  contentType?: string;
  /** Opened from a list of live rooms: a call enters the room. */
  isLive?: boolean;
  /** The member was reported or blocked. */
  deleteRow?: () => void;
  /** Answers whether the like has been accepted. */
  onLikePress?: (id: Id) => Promise<boolean>;
  /** Lets the clan's chat below choose a present for the member. */
  showGroupGiftPanel?: (member: User) => void;
  onFinish?: () => void;
}
