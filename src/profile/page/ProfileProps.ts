import type { Id } from '@/core/session/state';
import type { User } from '@/models/User';
import type { ViewFrom } from './state/waysIn';

/** What a profile is opened with. */
export interface ProfileProps {
  userId: Id | undefined;
  /** The member as the opener knows them: name and face are there at once. */
  user?: Partial<User>;
  viewFrom?: ViewFrom;
  /** The list that has led here. */
  starListId?: Id;
  contentType?: string;
  /** Opened from a list of live rooms: a call enters the room. */
  isLive?: boolean;
  /** Calls and hellos are not offered. */
  noCall?: boolean;
  /** What the opener's list says; the profile goes by the service's newer word. */
  callable?: boolean;
  /** The opener's row, for the two below. */
  rowID?: number;
  /** The member was reported or blocked. */
  deleteRow?: (rowID?: number) => void;
  /** The member was blocked. */
  deleteFollowRow?: (rowID?: number) => void;
  follow?: () => void;
  unfollow?: () => void;
  /** Answers whether the like has been accepted. */
  onLikePress?: (id: Id) => Promise<boolean>;
  /** Lets the clan's chat below choose a present for the member. */
  showGroupGiftPanel?: (member: User) => void;
  onFinish?: () => void;
}
