import type { ViewStyle } from 'react-native';
import { follow, useFollowed } from '@/core/follow';
import type { User } from '@/models/User';
import { useOptimistic } from '@/ui/useOptimistic';
import { FollowPill } from './FollowPill';

interface FollowButtonProps {
  member: Pick<User, 'id' | 'followed'>;
  /** Whoever is followed stays so: the list is there to find others. */
  isLasting?: boolean;
  onPress?: (willFollow: boolean) => void;
  /** The service has agreed. */
  onChange?: (isFollowed: boolean) => void;
  style?: ViewStyle;
}

/** Turns at once, wherever the member is shown, and back with a word when the service refuses. */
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
