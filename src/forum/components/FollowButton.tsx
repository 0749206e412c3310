import { follow } from '@/core/follow';
import { useOneAtATime } from '@/core/useOneAtATime';
import type { User } from '@/models/User';
import { Alerts } from '@/ui/dialogs/Alerts';
import { FollowPill } from '@/ui/FollowPill';
import { ForumUpdateStore } from '../ForumUpdateStore';

interface FollowButtonProps {
  author: User;
  /** What the list that has the post says. */
  hasFollowed?: boolean;
  /** The service has agreed. */
  onChange: (isFollowed: boolean) => void;
}

/** Changes when the service has agreed, on every post of the author. */
export function FollowButton({ author, hasFollowed = false, onChange }: FollowButtonProps) {
  const { id = '' } = author;
  const isFollowed = ForumUpdateStore.useFollowed(id) ?? hasFollowed;
  const { once } = useOneAtATime();
  const press = () =>
    once(async () => {
      await follow(id, !isFollowed);
      onChange(!isFollowed);
    }).catch(Alerts.failure);
  return <FollowPill isFollowed={isFollowed} onPress={() => void press()} />;
}
