import type { ViewStyle } from 'react-native';
import { follow, useFollowed } from '@/core/follow';
import type { User } from '@/models/User';
import { useOptimistic } from '@/ui/useOptimistic';
import { FollowPill } from './FollowPill';

interface FollowButtonProps {
  member: Pick<User, 'id' | 'followed'>;
  /** Offers no unfollowing, for lists that suggest members. */
  isLasting?: boolean;
  onPress?: (willFollow: boolean) => void;
  /** After the service's consent. */
  onChange?: (isFollowed: boolean) => void;
  style?: ViewStyle;
}

/** Changes at once wherever the member is shown, and back with a message when the service refuses. */
export function FollowButton({ member, isLasting, onPress, onChange, style }: FollowButtonProps) {
  const { id = '', followed = false } = member;
  const isFollowed = useFollowed(id, followed) ?? false;
  const { shown, isSaving, change } = useOptimistic(isFollowed, (next) => follow(id, next));
  async function press() {
    if (isSaving) return;
    onPress?.(!shown);
    if (await change(!shown)) onChange?.(!shown);
  }
  return (
    <FollowPill
      isFollowed={shown}
      onPress={isLasting && shown ? undefined : () => void press()}
      style={style}
    />
  );
}
